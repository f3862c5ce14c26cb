/*
 * Connects the login queries and the operator's page to one shared set of logins. The start and
 * use queries go straight to that set, while the questions about a number are answered from its
 * road. The operator's code and the operator's page only record a decision on a running login; the
 * app learns the outcome with its next poll.
 */
import type {
  QueryAuthCaptchaLimitArgs,
  QueryAvailableAuthStrategiesByPhoneArgs,
  QuerySuggestEmailCorrectionArgs,
  QueryValidateMobileIdSmsPinCodeArgs,
} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import type {CreateDomain} from '../../contract'
import {openToAll} from '../../openToAll'
import {createProfiles} from '../profile/createProfiles'
import {createLogins} from './createLogins'
import {emailCorrection} from './emailCorrection'
import {operatorRoutes} from './operatorRoutes'
import {phoneDigits} from './phone'
import {REFUSALS} from './refusals'
import {roadOf} from './roads'
import {PIN} from './steps'

export const domain: CreateDomain = world => {
  const logins = world.use(createLogins)

  // Who was switched off by the marketplace still signs in, to be told so.
  Object.assign(world.use(createProfiles).of(SAMPLE_ACCOUNTS.deleted), {
    activStatus: 'PROFILE_INACTIVE_AUTO',
    banType: 'OPERATIONAL_BAN',
  })

  // What a number is offered follows its last two digits: 79990000003 gives phone and mtsMobileId.
  // Password is not in that list, though begin accepts it for any number. A missing phone takes
  // the plain road, so no captcha is shown.
  return {
    query: {
      authStrategyStart: openToAll(logins.start),
      authStrategyUse: openToAll(logins.use),

      availableAuthStrategies: openToAll(() => ({
        authStrategies: ['phone', 'mtsId', 'mtsMobileId', 'password'],
      })),
      availableAuthStrategiesByPhone: openToAll(({phone}: QueryAvailableAuthStrategiesByPhoneArgs) => ({
        authStrategies: Object.keys(roadOf(phoneDigits(phone)).strategies),
      })),

      authCaptchaLimit: openToAll(({phone}: QueryAuthCaptchaLimitArgs) => ({
        shouldShown: roadOf(phoneDigits(phone ?? '')).asksCaptcha ?? false,
        siteKey: 'visible-captcha',
        hiddenSiteKey: 'invisible-captcha',
        captchaType: 'GOOGLE',
      })),

      suggestEmailCorrection: openToAll(({email}: QuerySuggestEmailCorrectionArgs) => emailCorrection(email)),

      validateMobileIdSmsPinCode: openToAll(({code}: QueryValidateMobileIdSmsPinCodeArgs) => {
        // The query doesn't say whose code it is.
        const login = logins.atOperator(({steps}) => steps.at(-1) === 'mobileIdPin')
        // No waiting login and a wrong code give the same error, and neither touches a login, so
        // the person can try again.
        if (!login || code !== PIN) return {result: false, error: REFUSALS.wrongPin.errors[0]}
        // Only the decision is set here. The session comes from the app's next waitForStepSubmit.
        login.decision = 'confirm'
        return {result: true}
      }),
    },

    routes: operatorRoutes(logins),
  }
}
