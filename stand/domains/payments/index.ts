/*
 * Answers the app's payment calls and adds the routes of the bank page. The lists and the payment
 * all start from `offeredMethods`, and `createPayment` finds the chosen method again by its
 * `payInfo`, so an account can pay only by what it is offered. The road of that method then
 * decides between a refusal, an alert, payment at once and a redirect to the bank page.
 */
import isEmpty from 'lodash/isEmpty'
import omit from 'lodash/omit'
import type {PaymentMethodsAnswer, PriceParams} from '~/entities/payment/paymentRecords'
import type {CreateDomain} from '../../contract'
import {createLedger} from '../../ledger/createLedger'
import {Refusal} from '../../refusal'
import {siteOf} from '../../siteOf'
import {BANK_PAGE, bankRoutes} from './bankPage'
import {createPayments} from './createPayments'
import {refusalOf} from './createSales'
import {DECLINED, offeredMethods} from './offeredMethods'

const CASH_ALERT = {
  title: 'Оплата наличными',
  message: 'Найдите Zelko в терминале и введите свой номер телефона.',
}

/** The bid itself pays for a contact: from the balance, or by a saved card that it names. */
const isForContact = ({ppkPrice, tmlPrice}: PriceParams) => (ppkPrice ?? tmlPrice) !== undefined

/** What is bought is named by the key that its price comes under. */
const isTopUp = (price: PriceParams) => isEmpty(omit(price, 'orderId'))

export const domain: CreateDomain = world => {
  const ledger = world.use(createLedger)
  const payments = world.use(createPayments)

  return {
    mobile: {
      getPaymentMethods(price, caller): PaymentMethodsAnswer {
        // A top-up can't come from the balance itself. A contact leaves only the balance and the
        // cards that pay at once: with {ppkPrice: 100}, marina keeps the balance and card 501, but
        // not the expired 502, her bank account, a new card or cash.
        const offered = offeredMethods(world, caller)
          .filter(({record}) => record.type !== 'fromBalance' || !isTopUp(price))
          .filter(
            ({road, record}) => !isForContact(price) || road === 'atOnce' || record.type === 'fromBalance',
          )
          // Cash can't pay renewals.
          .filter(({road}) => road !== 'alert' || !price.isZelkoComfortPaymentMethod)
        // The balance has the road 'none' and still counts, so it is the main one whenever it is
        // listed. For a top-up the choice falls to the next method that isn't declined, for andrey
        // card 503.
        const main = offered.find(({road}) => road !== 'declined')
        const {bonus} = payments.splitBidPrice(caller.account, price.otclickPrice ?? 0)
        // The filters keep the same objects, so comparing by identity marks one method at most. A
        // bonus of 0 leaves the badge out, and 12.5 is shown as "−12,5".
        return {
          paymentMethods: offered.map(method => ({...method.record, mainVariant: method === main})),
          balance: ledger.balance(caller.account.id),
          bonus: bonus
            ? {
                value: bonus,
                badge: {
                  title: `−${String(bonus).replace('.', ',')} ₽ бонусами`,
                  color: '#FFFFFF',
                  background: '#1BB577',
                },
              }
            : undefined,
        }
      },

      // Looks at no price: it keeps the records that have a `cardTyp`, and the empty array makes
      // `flatMap` drop the others.
      getPaymentVariants: (_data, caller) => ({
        paymentVariants: offeredMethods(world, caller).flatMap(({record}) =>
          record.cardTyp
            ? {
                type: record.cardTyp,
                name: record.displayName,
                paymentParams: {currencyCode: record.currencyCode, payInfo: record.payInfo},
              }
            : [],
        ),
      }),

      createPayment(request, caller) {
        const method = offeredMethods(world, caller).find(({record}) => record.payInfo === request.payInfo)
        const money = request.moneyPrice ?? Number(request.amount.value)
        // Written as `!(money > 0)` so that NaN from an unreadable amount is refused along with
        // zero and negative sums; `money <= 0` would let NaN pass.
        if (!method || method.road === 'none' || !(money > 0))
          throw new Refusal({id: 400, title: 'No such payment can be made'})
        if (method.road === 'declined') throw new Refusal(DECLINED)
        if (method.road === 'alert') return {alert: CASH_ALERT}

        const purchase = payments.purchaseOf(request)
        // Without a matching purchase, the optional calls skip this check and the price check
        // below.
        const unpaid = purchase?.answerUnpaid?.(request, caller)
        if (unpaid) return unpaid
        // Must come before `payments.create`: an offer of 190 paid with 90 ends here as an alert,
        // with no payment made.
        const refused = purchase && refusalOf(purchase.offerOf(request, caller), money)
        if (refused) return {alert: refused}

        const payment = payments.create({caller, request, money, source: method.record.displayName})
        if (method.road === 'atOnce') return payments.payAtOnce(payment)

        // Both ways carry the payment's id to the bank page: the app's web view in the posted
        // data, an outside browser in the query.
        const page = siteOf(caller) + BANK_PAGE
        const fields = `payment=${payment.id}`
        return method.road === 'pageInApp'
          ? {redirect: page, isWebview: true, webviewTitle: 'Оплата картой', postData: fields}
          : {redirect: `${page}?${fields}`}
      },
    },
    routes: bankRoutes(world),
  }
}
