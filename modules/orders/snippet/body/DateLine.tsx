import {useAsTimePasses} from '@vandro/hooks'
import {convertTimestampToInformativeString, upperFirst} from '@vandro/utils'
import {View} from 'react-native'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16ClockRefresh} from '~/shared/ui/uikit/icons'
import {Mark} from './Mark'

interface Props {
  item: Pick<KeSearchSnippet, 'lastUpdateDate' | 'noticeLabel' | 'isReposted'>
  hasFreshMark: boolean
}

export function DateLine({item: {lastUpdateDate, noticeLabel, isReposted}, hasFreshMark}: Props) {
  const styles = useStyleSheet(styleSheet)
  const date = useAsTimePasses(() => convertTimestampToInformativeString(lastUpdateDate))

  return (
    <View style={styles.line}>
      {isReposted && !noticeLabel && <Mark icon={Icon16ClockRefresh} color="g450" />}
      <Typography font="BodyMCompact" color="g450" style={styles.text} testID="date_text_view">
        {noticeLabel || upperFirst(date)}
      </Typography>
      {hasFreshMark && <View style={styles.freshMark} testID="is_fresh_viewed_mark" />}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  line: {flexDirection: 'row', alignItems: 'center', gap: spaces[1], minHeight: 20, marginBottom: 2},
  text: {flexShrink: 1},
  freshMark: {width: 4, height: 4, borderRadius: 2, backgroundColor: colors.zelkoBrand},
}))
