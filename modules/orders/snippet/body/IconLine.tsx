import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {Typography, useTheme} from '~/shared/ui/uikit'
import type {SizedIcon} from '~/shared/ui/uikit/icons'

interface Props extends PropsWithChildren {
  icon: SizedIcon
  testID: string
}

/** Where or when the work is done: an icon and one line of text. */
export function IconLine({icon: Icon, testID, children}: Props) {
  const {colors} = useTheme()
  return (
    <View style={styles.line} testID={testID}>
      <Icon color={colors.g500} style={styles.icon} />
      <Typography font="BodyMCompact" numberOfLines={1} style={styles.text}>
        {children}
      </Typography>
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', gap: 8},
  icon: {marginTop: 2},
  text: {flex: 1},
})
