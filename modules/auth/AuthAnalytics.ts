/*
 * Names the events of signing in and registering, and fixes the parameters that go with them.
 * Callers pass what they know, and gaps are filled here, so a parameter is not left out: texts
 * become empty, mts_available becomes 0 and reg_state_id becomes '0'.
 */
import {bareEvent, eventTable, mappedEvent} from '@vandro/analytics/events/eventTable'

/**
 * Null and undefined both fall to the default through `??`, while an empty text is kept as it is.
 */
type Text = string | null

/** The events of the way from the first screen to a session. */
export const AuthAnalytics = eventTable({
  AuthShown: bareEvent(),
  AuthStart: mappedEvent('AuthStart', () => ({from_page: 'rke'})),
  AuthLoginInput: bareEvent(),
  AuthPasswordInput: bareEvent(),
  AuthLoginSubmit: mappedEvent(
    'AuthLoginSubmit',
    (errorMessage?: Text, loginType?: Text, mtsAvailable?: number | null) => ({
      error_message: errorMessage ?? '',
      auth_login_type: loginType ?? '',
      mts_available: mtsAvailable ?? 0,
    }),
  ),
  AuthPasswordSubmit: mappedEvent('AuthPasswordSubmit', (errorMessage?: Text) => ({
    error_message: errorMessage ?? '',
  })),
  AuthSubmitError: mappedEvent('AuthSubmitError', (errorType: string, errorMessage?: Text) => ({
    error_type: errorType,
    error_message: errorMessage ?? '',
  })),
  AuthSuccess: mappedEvent('AuthSuccess', (loginType?: Text) => ({auth_login_type: loginType ?? ''})),
  RegistrationStart: mappedEvent('RegistrationStart', (regStateId?: Text, loginType?: Text) => ({
    reg_state_id: regStateId ?? '0',
    auth_login_type: loginType ?? '',
  })),
})
