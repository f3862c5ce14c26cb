import type {PropsWithChildren} from 'react'
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import type {SizedIcon} from '~/shared/ui/uikit/icons'
import {Mark} from './Mark'

interface Props extends PropsWithChildren {
  icon: SizedIcon
  testID: string
}

/** Where or when the work is done: an icon and one line of text. */
export function IconLine({icon, testID, children}: Props) {
  return (
    <View style={styles.line} testID={testID}>
      <Mark icon={icon} color="g500" style={styles.icon} />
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
