/*
 * Declares the analytics events of a confirmation by SMS, typed by what they carry: the page, and
 * for refusals the text of the error too.
 */
import {event, eventTable} from '@vandro/analytics/events/eventTable'

export interface SmsPinPage {
  current_page: 'profile_remove' | 'change_phone_old' | 'change_phone_new'
  prep_id?: string
}

type Refusal = SmsPinPage & {error_message: string}

export const SmsPinAnalytics = eventTable({
  SmsVerificationStart: event<SmsPinPage>(),
  SmsVerificationSubmit: event<SmsPinPage>(),
  SmsVerificationSuccess: event<SmsPinPage>(),
  SmsVerificationError: event<Refusal>(),
  SmsVerificationLostAccessClick: event<SmsPinPage>(),
  SmsVerificationResend: event<SmsPinPage>(),
})

/**
 * Reported when the server refuses to send a code to the new number, before there is a code to
 * check.
 */
export const PhoneEditorAnalytics = eventTable({SmsVerificationPhoneError: event<Refusal>()})
