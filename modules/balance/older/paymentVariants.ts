import {accountAtom} from '@vandro/ke-common/account/accountState'
import {
  type CreatePaymentRequest,
  isPayMethodAvailable as isTypeAvailable,
  isModalPaymentMethodType as isWallet,
  type RequestWalletSheet,
  requestApplePayPaymentSheet,
  requestGooglePayPaymentSheet,
} from '~/entities/payment'

interface PageResult {
  /** The address that the payment page reaches with this result. */
  uri: string
  text: string
}

interface PaymentParams {
  currencyCode?: string
  payInfo?: unknown
}

/** One way to top up, as the older screens take it. */
export interface PaymentVariant {
  type: string
  name?: string
  /** The payment page. */
  actionUri?: string
  success?: PageResult
  fails?: PageResult
  unknown?: PageResult
  paymentParams?: PaymentParams
}

export const paymentVariantsAtom = accountAtom<PaymentVariant[] | null>(null)

export const currentPaymentVariantAtom = accountAtom<PaymentVariant | null>(null)

export const findPaymentVariantByType = (variants: PaymentVariant[], type: string) =>
  variants.find(variant => variant.type === type)

export const isPayMethodAvailable = async (variant: PaymentVariant) =>
  isWallet(variant) && !variant.paymentParams ? false : isTypeAvailable(variant)

export type BuildRequest = (
  params: PaymentParams,
  request: CreatePaymentRequest,
) => Promise<CreatePaymentRequest | undefined>

const throughWallet =
  (requestSheet: RequestWalletSheet): BuildRequest =>
  async (params, request) => {
    const sheet = await requestSheet(params, request.amount)
    return sheet.isSuccessful ? {...request, ...sheet.response} : undefined
  }

export const createGooglePayRequest = throughWallet(requestGooglePayPaymentSheet)

export const createApplePayRequest = throughWallet(requestApplePayPaymentSheet)

export const createSavedCardRequest: BuildRequest = async (_params, request) => request
