import {$$_startPerf, $$_stopPerf, PerfKeysBidForm as Keys, measure} from '@vandro/analytics/performance'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {appLink} from '@vandro/ke-common/release/appLink'
import {isLoading} from '@vandro/ke-common/store/appActions'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {mobileCall} from '@vandro/network/plainRequest'
import {NAVIGATION} from '@vandro/rke-navigation/NAVIGATION'
import {type FromHere, rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import type {ParamsOf} from '@vandro/rke-navigation/routeParams'
import {sleep} from '@vandro/utils'
import {createPayment, PAYMENT_TIMEOUT, type PaymentMethodRecord} from '~/entities/payment'
import {orderIsBidding} from '../details/orderDetailsActions'
import {createOrderSelector} from '../details/orderSelectors'
import type {BidData} from './mobileMethods'
import {
  type OnBidSent,
  reportBid,
  runEach,
  sendBid,
  showFailure,
  showMoneyAfter,
  stepsAfterBid,
} from './sendBid'
import {traceOfBid} from './traceOfBid'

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
      // Follows the specialist from the form to the board, and could then no longer close the form.
      const fromPage = rkeNavigation.fromHere()
      const account = watchAccount()
      if (!(await hasSession(dispatch))) return

      $$_startPerf(Keys.SendBidWithPaymentPrepareData)
      const orderId = String(bid.order_id)
      const price = String(createOrderSelector(orderId)(getState())?.full_view?.price?.price ?? 0)
      const paidBid = {...bid, price, checkTransaction: true, moneyPrice: bid.requestParams?.moneyPrice}
      let fromCard: FromHere | undefined
      const setBidding = (isBidding: boolean) =>
        account.isCurrent() && dispatch(orderIsBidding(orderId, isBidding))

      /** The bank's page may have led to the board by itself. Who has opened something else meanwhile stays there. */
      async function reopenCard() {
        fromPage.goTo(NAVIGATION.OrdersList)
        const route = await rkeNavigation.getCurrentRoute()
        if (route?.name !== NAVIGATION.OrdersList) return fromForm
        rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId, ...cardParams})
        return rkeNavigation.fromHere()
      }

      async function confirmAfterBankPage() {
        if (!account.isCurrent()) return
        dispatch(isLoading(true))
        // The card may still offer the bid that has just been paid.
        setBidding(true)
        fromCard = await reopenCard()
        await sleep(PAYMENT_TIMEOUT)
        if (!account.isCurrent()) return
        await dispatch(sendBid(paidBid, complete, fromCard))
        setBidding(false)
        dispatch(isLoading(false))
      }

      const complete: OnBidSent = (from, showBidCounter) => {
        // Whoever has left it for another screen would come back to a form that is done.
        fromForm.back()
        onComplete?.(from, showBidCounter)
      }

      function finish(showBidCounter?: boolean) {
        runEach([
          () => reportBid(bid),
          ...stepsAfterBid(dispatch, bid, 'SendBidWithPayment'),
          () => complete(fromCard ?? fromForm, showBidCounter),
        ])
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
        // The form stays in front while a page outside the app is open, and must not take a second payment.
        onRedirect: isInApp => setBidding(!isInApp),
        onComplete: () => void confirmAfterBankPage(),
        onSuccess(answer) {
          if (answer.success === false)
            showFailure('sendBidWithPayment', new Error('Refused without words'), bid)
          else finish(answer.showBidCounter)
        },
        trace: {
          ...dispatch(traceOfBid(orderId, {onPaid: finish, showMoney: showMoneyAfter('SendBidWithPayment')})),
          confirmation: mobileCall('claimOrder', paidBid),
        },
      })
      $$_stopPerf(Keys.SendBidWithPaymentPrepareData)

      await dispatch(payment)
    })
