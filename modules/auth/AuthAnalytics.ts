import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'

export const AuthAnalyticsEventType = {
  AUTH_SHOWN: 'AuthShown',
  AUTH_START: 'AuthStart',
  AUTH_LOGIN_INPUT: 'AuthLoginInput',
  AUTH_LOGIN_SUBMIT: 'AuthLoginSubmit',
  AUTH_PASSWORD_INPUT: 'AuthPasswordInput',
  AUTH_PASSWORD_SUBMIT: 'AuthPasswordSubmit',
  AUTH_SUBMIT_ERROR: 'AuthSubmitError',
  AUTH_SUCCESS: 'AuthSuccess',
  REGISTRATION_START: 'RegistrationStart',
} as const

const Event = AuthAnalyticsEventType

type Text = string | null

/** The events of the way from the first screen to a session. */
class AuthAnalyticsClass extends ClickHouseEventCreator {
  AuthShown = () => this.track(Event.AUTH_SHOWN)
  AuthStart = () => this.track(Event.AUTH_START, {from_page: 'rke'})
  AuthLoginInput = () => this.track(Event.AUTH_LOGIN_INPUT)
  AuthPasswordInput = () => this.track(Event.AUTH_PASSWORD_INPUT)

  AuthLoginSubmit = (errorMessage?: Text, loginType?: Text, mtsAvailable?: number | null) =>
    this.track(Event.AUTH_LOGIN_SUBMIT, {
      error_message: errorMessage ?? '',
      auth_login_type: loginType ?? '',
      mts_available: mtsAvailable ?? 0,
    })

  AuthPasswordSubmit = (errorMessage?: Text) =>
    this.track(Event.AUTH_PASSWORD_SUBMIT, {error_message: errorMessage ?? ''})

  AuthSubmitError = (errorType: string, errorMessage?: Text) =>
    this.track(Event.AUTH_SUBMIT_ERROR, {error_type: errorType, error_message: errorMessage ?? ''})

  AuthSuccess = (loginType?: Text) => this.track(Event.AUTH_SUCCESS, {auth_login_type: loginType ?? ''})

  RegistrationStart = (regStateId?: Text, loginType?: Text) =>
    this.track(Event.REGISTRATION_START, {reg_state_id: regStateId ?? '0', auth_login_type: loginType ?? ''})
}

export const AuthAnalytics = new AuthAnalyticsClass()
