import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {Icon24Info} from '~/shared/ui/uikit/icons'

interface Props {
  title: string
  description: string
  iconComponent?: ReactNode
  backgroundColor?: string
  /** Without the row's padding and round corners. */
  withoutBorders?: boolean
  styles?: StyleProp<ViewStyle>
}

/** A tip. Unlike the kits' panels it always has an icon and a title line, so that the rows of a list look alike. */
export function InfoBlock({title, description, iconComponent, backgroundColor, ...props}: Props) {
  return (
    <View style={[styles.row, {backgroundColor}, !props.withoutBorders && styles.borders, props.styles]}>
      <View style={styles.icon}>{iconComponent ?? <Icon24Info color="black" />}</View>
      <View style={styles.texts}>
        <Typography font="BodyMCompactSemiBold">{title}</Typography>
        <Typography font="BodyMCompact">{description}</Typography>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  borders: {padding: 8, borderRadius: 12},
  icon: {marginRight: 4, paddingTop: 8},
  texts: {flex: 1, gap: 2, padding: 8},
})
