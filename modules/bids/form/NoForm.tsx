import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useGoBackIfCurrent, useRkeNavigation} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {useEffect} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {lastBid, loadOrder, reloadOrderView} from '~/entities/order'
import {LoadFailure} from '~/shared/errors'
import {Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {DisabledBidInfoBlock} from '../DisabledBidInfoBlock'
import {orderBidStyleSheet} from '../orderBidStyleSheet'
import type {BidForm} from './BidForm'

const CANNOT_BID = `К сожалению, что-то пошло не так. В${NBSP}настоящий момент нельзя откликнуться на${NBSP}этот${NBSP}заказ.`

/** Says why an order can't be answered, where the server gives no fields to fill in or couldn't be reached. */
export function NoForm({form: {order, orderId}}: {form: BidForm}) {
  const {card} = useStyleSheet(orderBidStyleSheet)
  const {disabled, arepl, last_zayavka} = order?.full_view ?? {}
  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const goBack = useGoBackIfCurrent()
  const isAnswered = Boolean(last_zayavka)
  const isExplained = Boolean(disabled || arepl)

  // The bid went through after this form was opened: the bank was late, or an earlier form's bid was still under way.
  // The card below says that it is sent, and the order's row on the board is to say so too.
  useEffect(() => {
    if (!isAnswered || !lastBid(orderId)) return
    void reloadOrderView(orderId)
    // The form was opened for one more bid, and the server says why that can't be made.
    if (isExplained) return
    goBack()
    return navigation.addListener('focus', goBack)
  }, [isAnswered, isExplained, orderId, navigation, goBack])

  // In a chat there is no card below that would have loaded it.
  if (!order) return <LoadFailure reload={() => void dispatch(loadOrder(orderId, true))} />
  return (
    <BottomFrame style={styles.container}>
      <ScrollView>
        {!disabled && (
          <View style={card}>
            <Typography selectable>{arepl ? arepl.title : CANNOT_BID}</Typography>
          </View>
        )}
      </ScrollView>
      {disabled && <DisabledBidInfoBlock {...disabled} orderId={orderId} />}
    </BottomFrame>
  )
}

const styles = StyleSheet.create({container: {flex: 1, justifyContent: 'flex-end'}})
