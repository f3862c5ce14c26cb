import {PaymentType} from './paymentCodes'
import type {PriceParams} from './paymentRecords'

interface Extras {
  orderId?: string
  tariffCode?: string
  periodCode?: string
}

const PRICE_KEYS_WITH_ORDER: Partial<Record<PaymentType, keyof PriceParams>> = {
  [PaymentType.ZUBS]: 'zubPrice',
  [PaymentType.OTCLICK]: 'otclickPrice',
  [PaymentType.PPK]: 'ppkPrice',
  [PaymentType.TML]: 'tmlPrice',
  [PaymentType.ORDERS]: 'ordersPrice',
}

/** The server tells what is bought by the key that the price comes under. */
export function getRequestParams(
  paymentType: PaymentType,
  price: number,
  {orderId, tariffCode, periodCode}: Extras = {},
): PriceParams {
  switch (paymentType) {
    case PaymentType.PREMIUM_SUBSCRIPTION:
      return {premiumSubscriptionPrice: price}
    case PaymentType.AUTO_SELECTION_SUBSCRIPTION:
      return {autoSelectionSubscriptionPrice: price}
    case PaymentType.ZELKO_COMFORT_SUBSCRIPTION:
      return {
        zelkoComfortSubscriptionPrice: price,
        zelkoComfortSubscriptionTariffCode: tariffCode,
        zelkoComfortSubscriptionPeriodCode: periodCode,
      }
    case PaymentType.ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE:
      return {isZelkoComfortPaymentMethod: true}
    default: {
      const priceKey = PRICE_KEYS_WITH_ORDER[paymentType]
      return {...(priceKey && {[priceKey]: price}), ...(orderId && {orderId})}
    }
  }
}
