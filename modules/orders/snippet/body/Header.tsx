import {upperFirst} from '@vandro/utils'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {Typography} from '~/shared/ui/uikit'
import {Mark} from './Mark'
import {HEADER_MARKS} from './marks'
import {PriceLine, type Prices} from './PriceLine'

interface Props extends Prices {
  headerIcon?: string | null
  subject?: string | null
}

export const Header = memo(function Header({headerIcon, subject, price, secondPrice}: Props) {
  const mark = HEADER_MARKS[headerIcon ?? '']
  return (
    <>
      {mark && <Mark {...mark} style={styles.mark} />}
      <Typography font="BodyLSemiBold" numberOfLines={3} testID="order_title_text_view">
        {!!headerIcon && <View style={styles.roomForMark} />}
        {upperFirst(subject)}
      </Typography>
      <PriceLine price={price} secondPrice={secondPrice} />
    </>
  )
})

const styles = StyleSheet.create({
  // In the middle of the title's first line, which is 24 high.
  mark: {position: 'absolute', top: 4, left: 0},
  // Stays free for an icon that this version of the app doesn't know.
  roomForMark: {width: 20, height: 1},
})
