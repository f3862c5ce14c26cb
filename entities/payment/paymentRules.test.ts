import {getRequestParams} from './getRequestParams'
import {mapInstantPaymentConfigToPaymentMethodsDisplayData} from './older/paymentMethodsUtils'
import {PaymentType} from './paymentCodes'

test.each([
  [PaymentType.OTCLICK, {orderId: '7'}, {otclickPrice: 90, orderId: '7'}],
  [PaymentType.TML, {orderId: ''}, {tmlPrice: 90}],
  [PaymentType.BALANCE, undefined, {}],
  [PaymentType.BALANCE, {orderId: '7'}, {orderId: '7'}],
  [PaymentType.PREMIUM_SUBSCRIPTION, {orderId: '7'}, {premiumSubscriptionPrice: 90}],
  [PaymentType.ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE, {}, {isZelkoComfortPaymentMethod: true}],
])('a purchase of kind %i with %j is named to the server as %j', (type, extras, params) => {
  expect(getRequestParams(type, 90, extras)).toEqual(params)
})

test("an order's methods become rows in the order of their ids, with the main one chosen", () => {
  const wrapper = (type: string, fields = {}) => ({type, paymentMethod: {type, displayName: type, ...fields}})
  const {paymentMethods, preselectedPaymentMethod} = mapInstantPaymentConfigToPaymentMethodsDisplayData({
    paymentMethodsMap: {
      0: wrapper('savedCard', {cardTyp: 'VISA'}),
      1: wrapper('upBalance', {mainVariant: true}),
      2: wrapper('savedCard'),
    },
    paymentMethodIdsArray: [2, 5, 1, 0],
  })

  expect(paymentMethods?.map(({id, displayType, submitAction}) => [id, displayType, submitAction])).toEqual([
    [2, 'undefined', 'submitWithPayment'],
    [1, 'upBalance', 'goToBalance'],
    [0, 'cardVisa', 'submitWithPayment'],
  ])
  expect(preselectedPaymentMethod?.id).toBe(1)
})
