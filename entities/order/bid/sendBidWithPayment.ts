import {$$_startPerf, $$_stopPerf, PerfKeysBidForm as Keys, measure} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {appLink} from '@vandro/ke-common/release/appLink'
import {isLoading} from '@vandro/ke-common/store/appActions'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import type {ParamsOf} from '@vandro/rke-navigation/routeParams'
import {sleep} from '@vandro/utils'
import {createPayment, PAYMENT_TIMEOUT, type PaymentMethodRecord} from '~/entities/payment'
import {orderIsBidding} from '../details/orderDetailsActions'
import {createOrderSelector} from '../details/orderSelectors'
import {bidsInDoubt, isBidInDoubt, looksUnanswered, serverHoldsBid} from './bidsInDoubt'
import type {BidData} from './mobileMethods'
import {type OnBidSent, reportBid, runEach, sendBid, showFailure, stepsAfterBid} from './sendBid'

/**
 * A bid that is paid otherwise than from the balance. The payment carries the bid: one that is done at once has placed
 * it, and after a bank's page the bid is sent again, for the server to check the payment. Never fails.
 */
export const sendBidWithPayment =
  (
    paymentMethod: PaymentMethodRecord,
    bid: BidData,
    onComplete?: OnBidSent,
    cardParams?: Partial<ParamsOf<'orderDetailsScreen'>>,
  ): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    measure(Keys.SendBidWithPaymentCompleteLoad, async () => {
      const fromForm = rkeNavigation.fromHere()
      const isSameAccount = watchAccount()
      if (!(await hasSession(dispatch))) return

      $$_startPerf(Keys.SendBidWithPaymentPrepareData)
      const orderId = String(bid.order_id)
      const price = String(createOrderSelector(orderId)(getState())?.full_view?.price?.price ?? 0)
      const wasUnanswered = looksUnanswered(getState(), orderId)
      const setBidding = (isBidding: boolean) =>
        isSameAccount() && dispatch(orderIsBidding(orderId, isBidding))

      async function confirmAfterBankPage() {
        if (!isSameAccount()) return
        dispatch(isLoading(true))
        // The card may still offer the bid that has just been paid.
        setBidding(true)
        rkeNavigation.goTo(NAVIGATION.OrdersList)
        rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId, ...cardParams})
        const fromCard = rkeNavigation.fromHere()
        await sleep(PAYMENT_TIMEOUT)
        if (!isSameAccount()) return
        const moneyPrice = bid.requestParams?.moneyPrice
        await dispatch(sendBid({...bid, price, checkTransaction: true, moneyPrice}, onComplete, fromCard))
        setBidding(false)
        dispatch(isLoading(false))
      }

      function finish(showBidCounter?: boolean) {
        runEach([
          () => reportBid(bid),
          ...stepsAfterBid(dispatch, bid, 'SendBidWithPayment'),
          fromForm.back,
          () => onComplete?.(fromForm, showBidCounter),
        ])
      }

      /** A bid by another road may have been placed without an answer: the order tells. */
      async function hasEarlierBid() {
        try {
          if (!(await serverHoldsBid(orderId))) return false
          if (isSameAccount()) finish()
        } catch (error) {
          if (isSameAccount()) showFailure('sendBidWithPayment', error, bid)
        }
        return true
      }

      const payment = createPayment({
        paymentMethod,
        requestParams: {
          claimOrder: true,
          orderId,
          payInfo: paymentMethod.payInfo,
          price_hsh: bid.price_hsh,
          claimOrderParams: bid,
          amount: {value: price, currency: paymentMethod.currencyCode},
          returnUrl: appLink('orders'),
          ...bid.requestParams,
        },
        loadingSetter: setBidding,
        onRedirect(isInApp) {
          bidsInDoubt().add(orderId)
          // The form stays in front while a page outside the app is open, and must not take a second payment.
          setBidding(!isInApp)
        },
        onComplete: () => void confirmAfterBankPage(),
        onSuccess: answer => finish(answer.showBidCounter),
        trace: {
          subject: `order ${orderId}`,
          watch: async () => () => (wasUnanswered ? serverHoldsBid(orderId) : Promise.resolve(false)),
          onPaid: finish,
        },
      })
      $$_stopPerf(Keys.SendBidWithPaymentPrepareData)

      if (isBidInDoubt(getState(), orderId)) {
        setBidding(true)
        if ((await hasEarlierBid()) || !isSameAccount()) return void setBidding(false)
      }
      await dispatch(payment)
    })
