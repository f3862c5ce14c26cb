/*
 * Asks the gateway side questions about offered strategies, captcha limits, e-mail spelling and
 * mobile PIN codes, through one requester built from the shared request parameters. Some answers
 * go back to the caller; others go out through the strategy notifier, which carries loading flags
 * and errors too. Where a method catches a failed query, it falls back to a usable value or shows
 * an error; the others let the failure reach their caller. The captcha counter is the only field
 * that changes after construction.
 */
import type {RateLimitGroupIdEnum} from '@vandro/network/schema.generated'
import {messages} from '../errors/FrontError'
import {showError} from '../errors/wrapStrategyErrorInAnswer'
import {stepMap} from '../events/stepMap'
import type {EventNotifier} from '../events/widgetEvents'
import {
  authCaptchaLimitDocument,
  availableAuthStrategiesByPhoneDocument,
  availableAuthStrategiesDocument,
  suggestEmailCorrectionDocument,
  validateMobileIdSmsPinCodeDocument,
} from '../gql/queries/auxiliary.text.generated'
import type {StrategyNotifier} from '../state/strategyNotifications'
import type {Requester} from '../transport/gqlRequest'
import {createRequester, type GqlRequestParams} from '../transport/gqlRequestParams'
import type {StrategyType} from '../types'
import {getPhoneValidationError} from '../validators/phone'
import {isKnownSupportedStrategy} from './strategies'

export const NO_CAPTCHA_INFO = 'Can not get auth captcha info'

/** The controller's questions that don't move the strategy. They stop nothing, and nothing aborts them. */
export class AuxiliaryQueries {
  private readonly request: Requester
  private captchaQuestions = 0

  constructor(
    protected readonly gqlRequestParams: GqlRequestParams,
    protected readonly notifier: StrategyNotifier,
    protected readonly eventNotifier: EventNotifier,
  ) {
    this.request = createRequester(gqlRequestParams)
  }

  /** Those of the allowed strategies that the gateway offers, or all of them when it doesn't say. */
  requestAndFilterAvailableStrategies = async (allowed: StrategyType[]) => {
    try {
      const offered = (await this.request(availableAuthStrategiesDocument, {}))?.availableAuthStrategies
        ?.authStrategies
      // An empty list is still an answer and gives no strategies; only a missing one falls through
      // to the allowed list. The result keeps the gateway's order: offered A, B, C with allowed C,
      // A gives A, C.
      if (offered) return offered.filter(isKnownSupportedStrategy).filter(type => allowed.includes(type))
      void this.showQueryError('Can not get available auth strategies')
    } catch {
      void this.showQueryError('Get available auth strategies query failed')
    }
    return allowed
  }

  requestAvailableAuthStrategiesByPhone = async (phone = ''): Promise<StrategyType[]> => {
    // Without a valid phone nothing is sent and no loading is shown, so this early return needs no
    // matching stop.
    if (getPhoneValidationError(phone, {required: true})) return []
    void this.notifier.notify('startLoading', {})
    try {
      const data = await this.request(availableAuthStrategiesByPhoneDocument, {phone})
      return data?.availableAuthStrategiesByPhone?.authStrategies?.filter(isKnownSupportedStrategy) ?? []
    } catch {
      // These are only further ways in: the code by SMS is offered without them.
      return []
    } finally {
      void this.notifier.notify('stopLoading', {})
    }
  }

  /** Only the newest question is answered: an earlier one was about another number. */
  requestCaptcha = async (phoneNumber?: string, limitGroupId: RateLimitGroupIdEnum = 'PIN') => {
    // The number is taken before the await. With two calls under way the first holds 1 and the
    // counter stands at 2, so the first returns without notifying, whichever answer comes first.
    const question = ++this.captchaQuestions
    const info = await this.askCaptchaLimit(phoneNumber, limitGroupId)
    if (question !== this.captchaQuestions) return
    await (info ? this.notifier.notify('setCaptchaInfo', info) : this.showQueryError(NO_CAPTCHA_INFO))
  }

  checkMobileCaptchaAvailability = async (
    phoneNumber?: string,
    limitGroupId: RateLimitGroupIdEnum = 'PHONE',
  ) => {
    const info = await this.askCaptchaLimit(phoneNumber, limitGroupId)
    // A missing answer counts as no captcha: an empty site key, nothing to show, and no error.
    return {siteKey: info?.siteKey ?? '', shouldShown: info?.shouldShown ?? false}
  }

  requestEmailSuggestions = async (email: string) => {
    const suggestions = (await this.request(suggestEmailCorrectionDocument, {email}))?.suggestEmailCorrection
    if (suggestions) await this.notifier.notify('setEmailSuggestions', suggestions)
    else await this.showQueryError('Can not get auth email suggestions')
  }

  /** After a right code the step's polling brings the next step. */
  checkPinByMobileId = async (code: string) => {
    const param = 'checkPinByMobileIdError'
    void this.notifier.notify('startLoading', {})
    try {
      const check = (await this.request(validateMobileIdSmsPinCodeDocument, {code}))
        ?.validateMobileIdSmsPinCode
      if (check?.result) {
        // Another question may have ended the loading, and the subscribers of the event may take long.
        void this.notifier.notify('startLoading', {})
        await this.eventNotifier.notify('stepSubmitted', {
          auth_widget_step_id: stepMap.AuthStrategyStepValidatePinMobileId,
        })
      } else {
        // A refused code shows the gateway's own message; `||` lets an empty message fall back to
        // the general one as well.
        void showError(this.notifier, {message: check?.error?.message || messages.FRONT_NO_RESULT, param})
      }
    } catch {
      void this.showQueryError('Can not validate mobileId pin code', param)
    } finally {
      // Runs after the awaited event, so the loading lasts until its subscribers are done.
      void this.notifier.notify('stopLoading', {})
    }
  }

  private async askCaptchaLimit(phoneNumber: string | undefined, limitGroupId: RateLimitGroupIdEnum) {
    return (await this.request(authCaptchaLimitDocument, {limitGroupId, phoneNumber}))?.authCaptchaLimit
  }

  private showQueryError(message: string, param?: string) {
    return showError(this.notifier, {code: 'FRONT_GQL_ERROR', message, param})
  }
}
