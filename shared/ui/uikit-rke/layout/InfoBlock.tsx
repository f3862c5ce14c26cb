/*
 * Lays out a notice: an optional icon and, beside it, a column with texts, an action button and a
 * closing cross. Each part is drawn only when its own prop is given, and the panel stays even with
 * none. The panel's look builds up in order: background, then padding and corners, then the
 * caller's styles, which win.
 */
import type {ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {Typography} from '~/shared/ui/uikit/components/Typography/Typography'
import {Icon24XClose} from '~/shared/ui/uikit/icons'
import {createStyleSheet} from '~/shared/ui/uikit/theme/createStyleSheet'
import {useStyleSheet} from '~/shared/ui/uikit/theme/useStyleSheet'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {NativeTouchable} from '../touchables/NativeTouchable'

interface Props {
  title?: string
  description?: ReactNode
  iconComponent?: ReactNode
  backgroundColor?: string
  /** Without the panel's padding and round corners. */
  withoutBorders?: boolean
  /**
   * Decides whether the button is drawn: `onActionPress` alone shows nothing, and a label without
   * it gives a button that does nothing.
   */
  buttonLabel?: string
  onActionPress?: () => void
  /**
   * Its presence draws the cross and also widens the texts' right padding from `spaces[2]` to
   * `spaces[9]` to make room for it.
   */
  onPressClose?: () => void
  styles?: StyleProp<ViewStyle>
}

export function InfoBlock(props: Props) {
  const {title, description, iconComponent, backgroundColor, buttonLabel, onPressClose} = props
  const {colors} = useTheme()
  const styles = useStyleSheet(stylesheet)
  return (
    <View style={[styles.panel, {backgroundColor}, !props.withoutBorders && styles.borders, props.styles]}>
      {iconComponent ? <View style={styles.icon}>{iconComponent}</View> : null}
      <View style={styles.column}>
        <View style={[styles.texts, onPressClose && styles.textsBesideCross]}>
          {title ? (
            <Typography font="BodyMCompactSemiBold" style={styles.title}>
              {title}
            </Typography>
          ) : null}
          {description ? <Typography font="BodyMCompact">{description}</Typography> : null}
        </View>
        {buttonLabel ? (
          <NativeTouchable style={styles.button} onPress={props.onActionPress}>
            <Typography font="BodyMCompactSemiBold">{buttonLabel}</Typography>
          </NativeTouchable>
        ) : null}
        {onPressClose && (
          <NativeTouchable
            style={[styles.button, styles.cross]}
            accessibilityLabel="Закрыть"
            onPress={onPressClose}
          >
            <Icon24XClose color={colors.g500} />
          </NativeTouchable>
        )}
      </View>
    </View>
  )
}

/**
 * The cross is out of the flow, in the column's top right corner, and adds no height. Change its
 * size or padding together with `textsBesideCross`.
 */
export const stylesheet = createStyleSheet(({theme: {spaces}}) => ({
  panel: {flexDirection: 'row'},
  borders: {padding: spaces[2], borderRadius: spaces[3]},
  icon: {paddingTop: spaces[2], paddingBottom: spaces[1], marginRight: spaces[1]},
  column: {flex: 1},
  texts: {padding: spaces[2]},
  textsBesideCross: {paddingRight: spaces[9]},
  title: {marginBottom: 2},
  button: {paddingVertical: spaces[1], paddingHorizontal: spaces[2]},
  cross: {position: 'absolute', top: 0, right: 0},
}))
