import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {ClickHouseEventCreator} from '@vandro/analytics/features/ClickHouseEventCreator'
import {registerEvent} from '@vandro/analytics/queue/currentAnalytics'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {OrderNavigationSourceTracker} from './OrderNavigationSourceTracker'

// The events of bids that are paid per contact.

export const PpkFormAnalyticsEventType = {
  PPK_FORM_DETAILS_CLICK: 'PpkFormDetailsClick',
  PPK_FORM_NEXT_CLICK: 'PpkFormNextClick',
  PPK_FORM_SUBMIT_SUCCESS: 'PpkFormSubmitSuccess',
} as const

const TML_FORM_SUBMIT_SUCCESS = 'TmlFormSubmitSuccess'

/** The order's source and the caller's parameters, which win. An event without an order id is logged and still sent. */
function commonParams(logTag: string, event: string, orderId: string, extra?: EventParams): EventParams {
  if (!orderId) {
    const {zayavka_text: _private, ...logged} = extra ?? {}
    logger.error(
      {msgData: {orderId, event, ...logged}, tags: [DomainEnum.KE_ORDER_BID]},
      `${logTag} Order id is falsy when attempting to send an analytics event.`,
    )
  }
  return {...OrderNavigationSourceTracker.getNavigationSource(orderId), ...extra}
}

class PpkFormAnalyticsClass extends ClickHouseEventCreator {
  private sendPpkFormEvent = (event: string) => (orderId: string, extra?: EventParams) =>
    this.track(event, {order_id: orderId, ...commonParams(LogTags.PpkForm, event, orderId, extra)})

  ppkFormDetailsClick = this.sendPpkFormEvent(PpkFormAnalyticsEventType.PPK_FORM_DETAILS_CLICK)
  ppkFormNextClick = this.sendPpkFormEvent(PpkFormAnalyticsEventType.PPK_FORM_NEXT_CLICK)
  ppkFormSubmitSuccess = this.sendPpkFormEvent(PpkFormAnalyticsEventType.PPK_FORM_SUBMIT_SUCCESS)
}

class TmlFormAnalyticsClass extends ClickHouseEventCreator {
  tmlFormSubmitSuccess(
    orderId: string,
    paymentType: string | undefined,
    sendsContacts: boolean | undefined,
    isUtochn: boolean,
    extra?: EventParams,
  ) {
    const params: EventParams = {
      order_id: orderId,
      ...(paymentType && {payment_type: paymentType}),
      ...(sendsContacts && {tml_send_contacts: true}),
      ...(isUtochn && {is_utochn: true}),
      ...commonParams(LogTags.TmlForm, TML_FORM_SUBMIT_SUCCESS, orderId, extra),
    }
    this.track(TML_FORM_SUBMIT_SUCCESS, params)
    registerEvent('kedesk_tml_form_submit_success', {
      ...params,
      board_with_filter: Boolean(params.board_with_filter),
      order_id: Number(orderId),
      zayavka_bid_is_range: false,
      payment_type: paymentType ?? '',
      prep_id: getDefaultStore().get(profileIdAtom),
    })
  }
}

export const PpkFormAnalytics = new PpkFormAnalyticsClass()
export const TmlFormAnalytics = new TmlFormAnalyticsClass()
