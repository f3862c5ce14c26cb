/*
 * Reports the life of a bid form to analytics: its opening, its leaving and the sending of a bid.
 * The opening report reads the price from the server's slide, as nothing has been edited yet,
 * while the reports of a sent bid read the draft. Both of those share one translation of the draft
 * into report fields.
 */
import {
  type BidRequestParams,
  BidType,
  getOrderCompetitionInfo,
  getStavkaElement,
  isBidTypeTml,
  isBidTypeUtochn,
  OrderAnalytics,
  PpkFormAnalytics,
  TmlFormAnalytics,
  tariffAnalyticsDataOf,
} from '~/entities/order'
import type {BidForm} from './BidForm'
import type {BidDraft} from './bidDraft'
import {RANGE_NUM_RANGE} from './price/priceRules'

export function reportFormOpen({orderId, order, bidType, bidSlide, analyticsExtraData}: BidForm) {
  // The slide's prices are texts: "900" is reported as 900, and a missing or unreadable one as 0.
  const {range_access, value, value2} = getStavkaElement(bidSlide?.elements) ?? {}
  OrderAnalytics.OrderZayavkaScreenOpen({
    order_id: orderId || undefined,
    zayavka_bid_is_range: range_access ? '1' : '0',
    zayavka_bid_price_from: Number(value) || 0,
    zayavka_bid_price_to: Number(value2) || 0,
    is_utochn: bidType === BidType.TML_UTOCHN,
    zayavka_type: bidType,
    ...tariffAnalyticsDataOf(order),
    ...analyticsExtraData,
  })
}

export const reportFormLeft = ({orderId, analyticsExtraData}: BidForm) =>
  OrderAnalytics.OrderZayavkaScreenBack({order_id: orderId, ...analyticsExtraData})

function draftParams({bidSlide}: BidForm, draft: BidDraft) {
  // Unit ids are compared as numbers, so "2" and 2 match. A draft without a unit becomes NaN,
  // which equals nothing: the name stays undefined and the id is reported as 0.
  const units = getStavkaElement(bidSlide?.elements)?.edizms
  return {
    zayavka_bid_is_range: draft.nk_stoim_range,
    zayavka_bid_price_from: draft.nk_stoim_range === RANGE_NUM_RANGE ? draft.nk_stoim_min : draft.nk_stoim,
    zayavka_bid_price_to: draft.nk_stoim_max,
    zayavka_edizm_id: Number(draft.nk_edizm ?? 0),
    zayavka_edizm: units?.find(({id}) => Number(id) === Number(draft.nk_edizm))?.name,
    zayavka_text: draft.nk_comment,
  }
}

/**
 * Without paid, both prices are reported as 0 and the currency stays undefined. The form's extra
 * data is spread last and wins over a field of the same name.
 */
export function reportBidSent(form: BidForm, draft: BidDraft, methodType = '', paid?: BidRequestParams) {
  OrderAnalytics.OrderZayavkaSent({
    order_id: form.orderId,
    ...draftParams(form, draft),
    payment_method: methodType,
    price: paid?.moneyPrice ?? 0,
    price_bonus: paid?.bonusPrice ?? 0,
    currency: paid?.currency,
    order_competition_info: getOrderCompetitionInfo(form.order),
    zayavka_send_contacts: draft.send_contacts,
    ...form.analyticsExtraData,
  })
}

export function reportContactBidSent(form: BidForm, draft: BidDraft, methodType: string) {
  const {orderId, order, bidType, analyticsExtraData} = form
  // Here the competition info comes after the extra data and so replaces a field of that name.
  const extra = {...analyticsExtraData, order_competition_info: getOrderCompetitionInfo(order)}
  // A bid of another kind than TML is reported without the draft and the payment method.
  if (!isBidTypeTml(bidType)) return PpkFormAnalytics.ppkFormSubmitSuccess(orderId, extra)
  TmlFormAnalytics.tmlFormSubmitSuccess(orderId, methodType, draft.send_contacts, isBidTypeUtochn(bidType), {
    ...draftParams(form, draft),
    ...extra,
  })
}
