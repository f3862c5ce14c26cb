/*
 * Turns an order's price and form buttons into a payment form whose submission sends the bid. The
 * price and the labels come from the order's full view, with fallbacks for what is missing. The
 * payment method picked in the form decides which of two thunks runs, and both get onSent. When
 * useOfferReload calls back, the order is loaded again.
 */
import {useWriteOnce} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {
  type BidData,
  createOrderIsBiddingSelector,
  loadOrder,
  type OnBidSent,
  type OrderRecord,
  sendBid,
  sendBidWithPayment,
} from '~/entities/order'
import {type PaymentMethodRecord, PaymentMethodTypes, PaymentType, useOfferReload} from '~/entities/payment'
import {PaymentForm} from '~/modules/payment'
import {Typography} from '~/shared/ui/uikit'
import {generateButtonFromFormMap} from '../actions/actionButtons'

interface Props {
  order: OrderRecord
  onRefuse(): void
  onSent: OnBidSent
}

/** An order that is assigned automatically has no bid form: paying for it is the bid. */
export function AutoAssignPayPanel({order, onRefuse, onSent}: Props) {
  const dispatch = useAppDispatch()
  const isBidding = useAppSelector(createOrderIsBiddingSelector(order.id))
  const {zayavka, refuse} = generateButtonFromFormMap(order.full_view?.form)
  // An order without a price view is shown at 0.
  const {price = 0, base_price = 0, rub} = order.full_view?.price ?? {}
  // An empty currency gets the default too, which ?? would let through.
  const currency = rub || 'руб.'
  // The short label wins, then the full one; an empty label counts as missing.
  const buttonText = zayavka?.shortLabel || zayavka?.label || 'Откликнуться'

  // Both branches are awaited, so the promise ends only when the dispatched bid has ended, with or
  // without a payment.
  const [submit] = useWriteOnce(
    async (method: PaymentMethodRecord | undefined, requestParams: BidData['requestParams']) => {
      const bid = {order_id: Number(order.id), is_lidgen: Boolean(order.is_lidgen), requestParams}
      // With no method, or with the balance as the method, the bid goes out by itself; any other
      // method has to pass through a payment first.
      if (!method || method.type === PaymentMethodTypes.FROM_BALANCE) await dispatch(sendBid(bid, onSent))
      else await dispatch(sendBidWithPayment(method, bid, onSent))
    },
  )

  useOfferReload(() => void dispatch(loadOrder(order.id)))

  return (
    <PaymentForm
      paymentType={PaymentType.OTCLICK}
      orderId={order.id}
      price={price}
      basePrice={base_price}
      currency={currency}
      buttonText={buttonText}
      buttonContent={amount => (
        <Typography font="HeadingXS" color="g100">
          {buttonText}
          <Typography font="HeadingXS" color="g400">{` ${amount} ${currency}`}</Typography>
        </Typography>
      )}
      isLoading={isBidding}
      shadowSides={{top: true}}
      onSubmit={submit}
      secondaryButtonText={refuse?.label}
      onSecondaryButtonPress={onRefuse}
    />
  )
}
