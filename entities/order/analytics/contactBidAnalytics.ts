/*
 * Sends the events of the contact-paid bid forms, joining the order's navigation source with the
 * caller's own parameters. The simple form events come from one factory, while the submit event of
 * the other form is built by hand because it goes out twice, in two shapes.
 */
import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {eventTable, mappedEvent, trackEvent} from '@vandro/analytics/events/eventTable'
import {registerEvent} from '@vandro/analytics/queue/currentAnalytics'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {OrderNavigationSourceTracker} from './OrderNavigationSourceTracker'

// The events of bids that are paid per contact.

const TML_FORM_SUBMIT_SUCCESS = 'TmlFormSubmitSuccess'

/** The order's source and the caller's parameters, which win. An event without an order id is logged and still sent. */
function commonParams(logTag: string, event: string, orderId: string, extra?: EventParams): EventParams {
  if (!orderId) {
    // Takes the bid's text out of the logged copy only; the event itself still gets `extra` whole.
    const {zayavka_text: _private, ...logged} = extra ?? {}
    logger.error(
      {msgData: {orderId, event, ...logged}, tags: [DomainEnum.KE_ORDER_BID]},
      `${logTag} Order id is falsy when attempting to send an analytics event.`,
    )
  }
  // An order without a tracked card has no source, and spreading undefined adds nothing.
  return {...OrderNavigationSourceTracker.getNavigationSource(orderId), ...extra}
}

/**
 * The name is passed twice, once for the event and once for the log entry about a missing id.
 */
const ppkEvent = (name: string) =>
  mappedEvent(name, (orderId: string, extra?: EventParams) => ({
    order_id: orderId,
    ...commonParams(LogTags.PpkForm, name, orderId, extra),
  }))

export const PpkFormAnalytics = eventTable({
  ppkFormDetailsClick: ppkEvent('PpkFormDetailsClick'),
  ppkFormNextClick: ppkEvent('PpkFormNextClick'),
  ppkFormSubmitSuccess: ppkEvent('PpkFormSubmitSuccess'),
})

export const TmlFormAnalytics = {
  tmlFormSubmitSuccess(
    orderId: string,
    paymentType: string | undefined,
    sendsContacts: boolean | undefined,
    isUtochn: boolean,
    extra?: EventParams,
  ) {
    // An unset flag leaves its key out instead of sending false. `extra` is spread last, so a key
    // in it replaces the ones above.
    const params: EventParams = {
      order_id: orderId,
      ...(paymentType && {payment_type: paymentType}),
      ...(sendsContacts && {tml_send_contacts: true}),
      ...(isUtochn && {is_utochn: true}),
      ...commonParams(LogTags.TmlForm, TML_FORM_SUBMIT_SUCCESS, orderId, extra),
    }
    trackEvent(TML_FORM_SUBMIT_SUCCESS, params)
    // The fields after the spread override it, so their order matters: "7" becomes 7, and a
    // `board_with_filter` of 1 becomes true, an absent one false.
    registerEvent('kedesk_tml_form_submit_success', {
      ...params,
      board_with_filter: Boolean(params.board_with_filter),
      order_id: Number(orderId),
      zayavka_bid_is_range: false,
      payment_type: paymentType ?? '',
      prep_id: getDefaultStore().get(profileIdAtom),
    })
  },
}
