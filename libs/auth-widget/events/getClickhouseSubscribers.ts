// No screen reaches this: the app's subscribers are in `modules/auth/AuthScreen.tsx`.
import {getEmptySubscribers, type SubscriberLists} from './widgetEvents'

interface Sink {
  registerEvent(name: string, params: Record<string, unknown>): unknown
}

/**
 * Joined to both captcha events, which bring only `captcha_type` themselves.
 */
const CAPTCHA = {captcha_difficulty: 'easy', captcha_step_id: 'auth'}

/**
 * Most events go to the sink whole, base params included. `strategyChosen` leaves out the phone
 * number, and the support and `goToStart` events send only the fields picked here.
 */
export function getClickhouseSubscribers(sink: Sink): SubscriberLists {
  /** The sink isn't waited for: a subscriber holds up the next screen. */
  function send(name: string, params: object) {
    // A shallow copy, so fields that the sink adds or removes don't change the object passed in.
    sink.registerEvent(name, {...params})
  }
  // `added` is spread last and wins over the event's fields. A `captchaSent` with `captcha_type`
  // 'x' goes out with that type, the status 'success' and both fields of `CAPTCHA`.
  const sendAs = (name: string, added?: object) => [(event: object) => send(name, {...event, ...added})]

  // The empty lists come first, so that the entries below replace them. Events without an entry,
  // such as `phoneChanged` and `popupShown`, keep an empty list and send nothing.
  return {
    ...getEmptySubscribers(),
    widgetShown: sendAs('auth_widget_shown'),
    stepShown: sendAs('auth_widget_step_shown'),
    accountRegistered: sendAs('auth_widget_account_registered'),
    phoneChangeClicked: sendAs('auth_widget_change_phone_clicked'),
    repeatSmsCodeClicked: sendAs('auth_widget_phone_code_repeat_clicked'),
    repeatMobileIdClicked: sendAs('auth_widget_phone_code_repeat_clicked'),
    widgetDisposed: sendAs('auth_widget_disposed'),
    stepSubmitted: sendAs('auth_widget_step_submitted'),
    verifyViaSmsClicked: sendAs('auth_widget_verify_via_sms_clicked'),
    strategyPassed: sendAs('auth_widget_strategy_passed'),
    mtsIdRequested: sendAs('auth_widget_phone_mts_check'),
    captchaShown: sendAs('captcha_shown', CAPTCHA),
    captchaSent: sendAs('captcha_sent', {captcha_status: 'success', ...CAPTCHA}),
    strategyChosen: [({phone: _phone, ...event}) => send('auth_widget_type_chosen', event)],
    errorReceived: [
      event =>
        send('auth_widget_error_received', {
          ...event,
          error_message: event.message,
          error_type: event.extra?.code ?? 'auth_client_core',
        }),
    ],
    goToStart: [
      ({from_section, checkId}) => {
        // Without a `from_section` of its own the event carries the base one, such as 'login', and
        // nothing is sent.
        if (from_section === 'askForSupportForm')
          send('auth_enter_another_phone_clicked', {check_id: checkId})
      },
    ],
    askForSupportForm: [
      ({auth_type, from_section, answer}) =>
        send('ask_for_support_form_shown', {
          data: auth_type,
          from_section,
          check_id: answer.askForSupport?.supportPayload.checkId,
        }),
    ],
    chatSupportOpened: [
      ({supportPayload}) =>
        send('page_admin_chat_shown', {from_section: 'login_error', check_id: supportPayload.checkId}),
    ],
  }
}
