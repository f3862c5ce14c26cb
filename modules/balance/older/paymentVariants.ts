// No screen reaches this: the balance is topped up through `topUp/`.
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'
import {
  type CreatePaymentRequest,
  isPayMethodAvailable as isTypeAvailable,
  isModalPaymentMethodType as isWallet,
  PAYMENT_METHOD_ICONS,
  type RequestWalletSheet,
  requestApplePayPaymentSheet,
  requestGooglePayPaymentSheet,
} from '~/entities/payment'
import type {PaymentParams, PaymentVariant} from './mobileMethods'

export type {PaymentVariant}

/** The server spells some cards' types in capitals, while the icons go by the small letters. */
function withKnownType(variant: PaymentVariant): PaymentVariant {
  // The lowered spelling wins only if the type as sent has no icon and the lowered one has. A type
  // without an icon in either spelling stays as it came.
  const type = variant.type.toLowerCase()
  return !PAYMENT_METHOD_ICONS[variant.type] && PAYMENT_METHOD_ICONS[type] ? {...variant, type} : variant
}

async function fetchPaymentVariantsOnce() {
  const answer = await apiV2RequestCreator('getPaymentVariants')({})
  // An answer without a list gives an empty array, so callers get something to go through in any
  // case.
  return answer?.paymentVariants?.map(withKnownType) ?? []
}

export const fetchPaymentVariants = () => retry(fetchPaymentVariantsOnce, retryOnNetworkErrorDefaultConfig)()

/**
 * Null until a list is stored, which differs from the empty list of an answer that offers nothing.
 */
export const paymentVariantsAtom = accountAtom<PaymentVariant[] | null>(null)

export const currentPaymentVariantAtom = accountAtom<PaymentVariant | null>(null)

/**
 * Compares exactly, so the type must be spelled as `withKnownType` leaves it. Of duplicates the
 * first is found.
 */
export const findPaymentVariantByType = (variants: PaymentVariant[], type: string) =>
  variants.find(variant => variant.type === type)

/**
 * A wallet's sheet is built from `paymentParams`, so a wallet without them is refused before the
 * common check is asked.
 */
export const isPayMethodAvailable = async (variant: PaymentVariant) =>
  isWallet(variant) && !variant.paymentParams ? false : isTypeAvailable(variant)

/**
 * Undefined means that there is nothing to send, and the caller must not go on to create a
 * payment.
 */
export type BuildRequest = (
  params: PaymentParams,
  request: CreatePaymentRequest,
) => Promise<CreatePaymentRequest | undefined>

const throughWallet =
  (requestSheet: RequestWalletSheet): BuildRequest =>
  async (params, request) => {
    const sheet = await requestSheet(params, request.amount)
    // The sheet's fields are spread last, so they replace any of the same name in the request.
    return sheet.isSuccessful ? {...request, ...sheet.response} : undefined
  }

export const createGooglePayRequest = throughWallet(requestGooglePayPaymentSheet)

export const createApplePayRequest = throughWallet(requestApplePayPaymentSheet)

/**
 * Nothing has to be asked of the user here: the request already carries the variant's `payInfo`.
 */
export const createSavedCardRequest: BuildRequest = async (_params, request) => request
