/*
 * Describes each step of a login: the record the app receives, what a submitted answer leads to,
 * and what the operator's answer leads to. The steps only return outcomes and leave it to their
 * callers to change the login. A step with `decided` is one that waits for the operator, and that
 * is how the operator's page and code find their login.
 */
import type {AuthStrategyStepPayload} from '@vandro/network/schema.generated'
import type {Decision, Login, Outcome, StepName} from './login'
import {operatorPageOf} from './operatorPage'
import {phoneText} from './phone'
import {REFUSALS} from './refusals'
import {register} from './registration'

/** The code of every SMS, and the password of every account. */
export const PIN = '1234'

/**
 * The title is required because the operator's page shows it as its question.
 */
interface Step {
  /** The step's record in the schema. */
  view(login: Login): {__typename: string; title: string; [field: string]: unknown}
  /** Absent where the app only waits for the operator. */
  submit?(answer: AuthStrategyStepPayload, login: Login): Outcome
  /** What the app hears when it next asks, once the person has answered the operator. */
  decided?: Record<Decision, Outcome>
}

const TO_PIN: Outcome = {kind: 'step', step: 'pin'}
/**
 * Shared by the steps with a message or code from the operator. A refusal is no dead end here: the
 * person goes on with an SMS code.
 */
const MOBILE_ID_DECIDED: Record<Decision, Outcome> = {
  confirm: {kind: 'identified', event: 'MobileIdVerified'},
  refuse: TO_PIN,
}

/**
 * The Record type demands an entry for each StepName, so a new name doesn't compile until its step
 * is described.
 */
export const STEPS: Record<StepName, Step> = {
  pin: {
    view: ({phone}) => ({
      __typename: 'AuthStrategyStepValidatePincode',
      title: 'Код подтверждения',
      phoneNumber: phoneText(phone),
      resendDelay: 60_000,
    }),
    // A missing answer counts as a wrong code.
    submit: ({AuthStrategyStepValidatePin: answer}) =>
      answer?.pincode === PIN ? {kind: 'identified'} : REFUSALS.wrongPin,
  },

  registration: {
    view: () => ({__typename: 'AuthStrategyStepImplementerFillUserInfoStep', title: 'Как вас зовут?'}),
    submit: ({authStrategyImplementerStepFillUserInfo: person}) => register(person),
  },

  mobileId: {
    view: ({phone}) => ({
      __typename: 'AuthStrategyStepValidateMobileId',
      title: 'Подтвердите вход в уведомлении',
      phoneNumber: phoneText(phone),
      resendDelay: 4000,
    }),
    // Any submitted answer means the person won't wait for the operator, so its content isn't
    // read.
    submit: () => TO_PIN,
    decided: MOBILE_ID_DECIDED,
  },

  mobileIdPin: {
    view: ({phone}) => ({
      __typename: 'AuthStrategyStepValidatePinMobileId',
      title: 'Код от оператора',
      phoneNumber: phoneText(phone),
    }),
    // Only a request for an SMS comes here. The operator's code is checked by the query `validateMobileIdSmsPinCode`.
    submit: () => TO_PIN,
    decided: MOBILE_ID_DECIDED,
  },

  mobileIdNotification: {
    view: () => ({
      __typename: 'AuthStrategyStepMobileIdNotification',
      title: 'Подтвердите вход в уведомлении',
      timeout: 5,
    }),
    // Without a decision the submission counts as a refusal and leads to the PIN. If the person
    // has confirmed and the app submits before it polls, the confirmation still holds.
    submit: (_answer, {decision = 'refuse'}) => MOBILE_ID_DECIDED[decision],
    decided: MOBILE_ID_DECIDED,
  },

  mtsLogin: {
    // isSecondTry is read from the steps shown so far: it is true once mtsLogout has come before.
    // There is no `submit`, so only a poll or a change of step leads on.
    view: login => ({
      __typename: 'AuthStrategyStepLoginMtsId',
      stepId: 'requestLoginMtsIdPopup',
      title: 'Вход через оператора',
      isSecondTry: login.steps.includes('mtsLogout'),
      popupUrl: operatorPageOf(login),
    }),
    decided: {confirm: {kind: 'identified', event: 'MtsIdVerified'}, refuse: REFUSALS.operatorRefused},
  },

  mtsLogout: {
    // The descriptor is the one sent in the same answer, since it is renewed before the view is
    // built. A confirmation leads to mtsLogin, where the person is asked again.
    view: login => ({
      __typename: 'AuthStrategyStepLogoutMtsId',
      stepId: 'requestLogoutMtsIdPopup',
      title: 'Выход из чужого профиля у оператора',
      socNetId: 'mtsId',
      oAuthStateToken: login.strategyDescriptor,
      popupUrl: operatorPageOf(login),
    }),
    decided: {confirm: {kind: 'step', step: 'mtsLogin'}, refuse: REFUSALS.operatorRefused},
  },
}

/**
 * Undefined for a login that has shown no step yet, for example one stopped by the captcha.
 */
export function currentStep({steps}: Login): Step | undefined {
  const name = steps.at(-1)
  return name && STEPS[name]
}
