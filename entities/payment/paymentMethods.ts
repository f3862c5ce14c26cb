import {getCDNUrl} from '@vandro/utils/cdn'
import {os} from '~/platform/os'
import {PaymentMethodTypes} from './paymentCodes'
import type {PaymentMethodRecord} from './paymentRecords'
import {isApplePayMethodAvailable, isGooglePayMethodAvailable} from './wallets'

export const getMainPaymentVariant = (methods?: PaymentMethodRecord[] | null) =>
  methods?.find(({mainVariant}) => mainVariant) ?? methods?.[0]

/** The balance as a method, whatever the marketplace offers. After a card has paid, a purchase goes on without it. */
export const getDefaultFromBalance = (amount: number | string, currency: string): PaymentMethodRecord => ({
  type: PaymentMethodTypes.FROM_BALANCE,
  iconUrl: getCDNUrl('kedesk/payment/method/balance.png'),
  mainVariant: true,
  displayName: `${amount} ${currency}`,
  ignoreLowBalance: false,
})

export async function isPayMethodAvailable(method: {type: string}) {
  if (method.type === PaymentMethodTypes.GOOGLE_PAY)
    return os.name !== 'ios' && isGooglePayMethodAvailable(method)
  if (method.type === PaymentMethodTypes.APPLE_PAY)
    return os.name === 'ios' && isApplePayMethodAvailable(method)
  return true
}

/**
 * Two cards of one bank may bear the same name, and the money must leave the one that was chosen. The balance may be named
 * by its sum, which a top-up changes.
 */
export const comparePaymentMethods = (a: PaymentMethodRecord, b: PaymentMethodRecord) =>
  a.type === b.type &&
  (a.type === PaymentMethodTypes.FROM_BALANCE ||
    (a.displayName === b.displayName && a.cardId === b.cardId && a.savedPaymentId === b.savedPaymentId))
