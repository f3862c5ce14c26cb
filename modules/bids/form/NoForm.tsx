import {useGoBackIfCurrent, useRkeNavigation} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {useEffect} from 'react'
import {ScrollView, View} from 'react-native'
import {lastBid, reloadOrderView} from '~/entities/order'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {DisabledBidInfoBlock} from '../DisabledBidInfoBlock'
import type {BidForm} from './BidForm'

const CANNOT_BID = `К сожалению, что-то пошло не так. В${NBSP}настоящий момент нельзя откликнуться на${NBSP}этот${NBSP}заказ.`

/** Says why an order can't be answered, where the server gives no fields to fill in. */
export function NoForm({form: {order, orderId}, isLoading}: {form: BidForm; isLoading: boolean}) {
  const styles = useStyleSheet(styleSheet)
  const {disabled, arepl, last_zayavka} = order?.full_view ?? {}
  const navigation = useRkeNavigation()
  const goBack = useGoBackIfCurrent()
  const isAnswered = Boolean(last_zayavka)
  const isExplained = Boolean(disabled || arepl)

  // The bid went through after this form was opened: the bank was late, or an earlier form's bid was still under way.
  // The card below says that it is sent, and the order's row on the board is to say so too.
  useEffect(() => {
    if (isLoading || !isAnswered || !lastBid(orderId)) return
    void reloadOrderView(orderId)
    // The form was opened for one more bid, and the server says why that can't be made.
    if (isExplained) return
    goBack()
    return navigation.addListener('focus', goBack)
  }, [isLoading, isAnswered, isExplained, orderId, navigation, goBack])

  return (
    <View style={styles.container}>
      {isLoading && <CustomActivityIndicator />}
      <ScrollView contentContainerStyle={styles.text}>
        {!disabled && <Typography selectable>{arepl ? arepl.title : CANNOT_BID}</Typography>}
      </ScrollView>
      {disabled && <DisabledBidInfoBlock {...disabled} orderId={orderId} />}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {insets, spaces}}) => ({
  container: {flex: 1, justifyContent: 'flex-end', paddingTop: insets.top, paddingBottom: insets.bottom},
  text: {padding: spaces[6]},
}))
