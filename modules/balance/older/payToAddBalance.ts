// No screen reaches this: the balance is topped up through `topUp/`.
import {isLoading} from '@vandro/ke-common/store/appActions'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {ApiV2Error} from '@vandro/network/mobileApi/apiErrors'
import {isLoggedOutError} from '@vandro/network/networkErrors'
import {rkeNavigation} from '@vandro/rke-navigation/rkeNavigation'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {
  PAY_METHOD_APPLE,
  PAY_METHOD_GOOGLE,
  PAY_METHOD_MASTERCARD,
  PAY_METHOD_MIR,
  PAY_METHOD_VISA,
  PaymentService,
} from '~/entities/payment'
import {alert} from '~/platform/alert'
import {
  type BuildRequest,
  createApplePayRequest,
  createGooglePayRequest,
  createSavedCardRequest,
  type PaymentVariant,
} from './paymentVariants'

/**
 * The keys must match the variant's type letter for letter. A type that is not here yields no
 * request, and that is reported as a failure, not passed over.
 */
const BUILDERS: Record<string, BuildRequest> = {
  [PAY_METHOD_GOOGLE]: createGooglePayRequest,
  [PAY_METHOD_APPLE]: createApplePayRequest,
  [PAY_METHOD_VISA]: createSavedCardRequest,
  [PAY_METHOD_MASTERCARD]: createSavedCardRequest,
  [PAY_METHOD_MIR]: createSavedCardRequest,
}

/** Tops up with one variant, and leaves the screen. Never fails. */
export const payToAddBalance =
  ({type, paymentParams}: PaymentVariant, payValue: string): AppThunk<Promise<void>> =>
  async dispatch => {
    // Taken before the first await, so that it stands for the place where the payment began, not
    // for wherever the user is when the server answers.
    const fromScreen = rkeNavigation.fromHere()
    if (!(await hasSession(dispatch))) return
    const profile = getDefaultStore().get(profileAtom)
    // This way out is silent, and the loading flag has not been raised yet, so there is nothing to
    // undo.
    if (!paymentParams || !profile?.id) return

    try {
      // Undefined comes from an unknown type and from a wallet sheet that did not succeed. Both
      // throw below, so both end in the alert.
      const request = await BUILDERS[type]?.(paymentParams, {
        prepId: profile.id,
        email: profile.email,
        amount: {value: payValue, currency: paymentParams.currencyCode},
        payInfo: paymentParams.payInfo,
      })
      if (!request)
        throw new Error(`${LogTags.Payments} Failed to create payment request object on client side.`)
      // Raised once the request is ready, so a wallet's sheet is open without it. The line after
      // the catch lowers it on success and failure alike.
      dispatch(isLoading(true))
      if (!(await PaymentService.createPayment(request)))
        throw new Error('The answer to createPayment holds no data')
      fromScreen.back()
    } catch (error) {
      // An error that means a log-out gets neither an alert nor a log entry.
      if (!isLoggedOutError(error)) tellOfFailure(error, type, payValue)
    }
    dispatch(isLoading(false))
  }

/** Of the variant only the type is logged: the rest is enough to pay with. */
function tellOfFailure(error: unknown, type: string, payValue: string) {
  // Only the server's own refusal has a text to show, such as 'Отказ банка', and it is logged as a
  // warning. Other errors show the title alone, and their log level is chosen from the error.
  const message = error instanceof ApiV2Error ? error.message : ''
  alert.show({title: 'Произошла ошибка пополнения баланса', message})

  const msgData = {error, paymentVariant: {type}, payValue}
  const tags = [DomainEnum.KE_BALANCE]
  const text = `${LogTags.Payments} ${LogTags.Balance} Failed to fill up balance.`
  if (message) logger.warn({msgData, tags}, text)
  else chooseErrorLogLevel({...msgData, tags}, text)
}
