/*
 * Turns each payment operation into one request to the mobile API, with its request creator made
 * anew at each call. Every rejection passes through the same handler, so a caller has to check for
 * an absent answer before using it.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {nothingIfRefused} from '@vandro/network/session/AuthenticationFetchError'
import type {CreatePaymentRequest, PaymentAmount, PriceParams} from './paymentRecords'

/** Each gives nothing when the session was refused, and none is ever repeated by itself. */
export const PaymentService = {
  fetchPaymentMethods: (price: PriceParams) =>
    apiV2RequestCreator('getPaymentMethods')(price).catch(nothingIfRefused),
  createPayment: (request: CreatePaymentRequest) =>
    apiV2RequestCreator('createPayment')(request).catch(nothingIfRefused),
  convertAmount: (amount: PaymentAmount) =>
    apiV2RequestCreator('convertAmount')(amount).catch(nothingIfRefused),
  validateAppleUrl: (data: Record<string, unknown>) =>
    apiV2RequestCreator('validateAppleUrl')(data).catch(nothingIfRefused),
}
