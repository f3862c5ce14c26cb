import {getUnicodeTextLength} from '@vandro/utils'
import {
  type BidSlide,
  getComments4ClientElement,
  getDefaultEdizmId,
  getSendContactsElement,
  getStavkaElement,
  type StavkaElement,
} from '~/entities/order'
import {bidValidate, RANGE_NUM_EXACT, RANGE_NUM_RANGE} from './price/priceRules'

/** The status of a promotion that the specialist may switch on. */
export const PROMOTION_OFFERED = 1

// A draft is the server's slide with the specialist's edits laid over it. So a reloaded order changes only the fields
// that the specialist has left alone.

/** 0 means no price. The values of the mode that isn't chosen stay, for a switch back. */
export interface Price {
  nk_stoim: number
  nk_stoim_min: number
  nk_stoim_max: number
  nk_stoim_range: number
  nk_edizm?: number
}

export interface Edits {
  price: Partial<Price>
  comment?: string
  sendsContacts?: boolean
  isPromoted: boolean
}

export type BidDraft = ReturnType<typeof draftOf>

const wholeOf = (text?: string) => Number.parseInt(text ?? '', 10) || 0

/** Edits that the element no longer allows are passed over. */
export function priceOf(element: StavkaElement | undefined, edits: Partial<Price>): Price {
  const {range, value, value2, range_access, is_disabled, edizms} = element ?? {}
  const given = range
    ? {
        nk_stoim: 0,
        nk_stoim_min: wholeOf(value),
        nk_stoim_max: wholeOf(value2),
        nk_stoim_range: RANGE_NUM_RANGE,
      }
    : {nk_stoim: wholeOf(value), nk_stoim_min: 0, nk_stoim_max: 0, nk_stoim_range: RANGE_NUM_EXACT}
  return {
    ...given,
    ...edits,
    ...(is_disabled && {nk_stoim: given.nk_stoim}),
    ...(!range_access && {nk_stoim_range: given.nk_stoim_range}),
    nk_edizm: edizms?.some(({id}) => id === edits.nk_edizm) ? edits.nk_edizm : getDefaultEdizmId(element),
  }
}

/** A question to the client goes without the contacts, unless the specialist switches them on. */
export const sendsContacts = (offered: boolean | undefined, chosen: boolean | undefined, isUtochn: boolean) =>
  chosen ?? (isUtochn ? false : offered)

export function draftOf(slide: BidSlide | undefined, edits: Edits, isUtochn: boolean) {
  const elements = slide?.elements
  return {
    ...priceOf(getStavkaElement(elements), edits.price),
    nk_comment: edits.comment ?? getComments4ClientElement(elements)?.value,
    send_contacts: sendsContacts(getSendContactsElement(elements)?.value, edits.sendsContacts, isUtochn),
    // A reload may have taken the offer away, and with it the switch.
    is_bid_promoted: edits.isPromoted && slide?.promotionInfo?.status === PROMOTION_OFFERED,
  }
}

/** What keeps the draft from being sent; the comment comes first. */
export function faultOf(draft: BidDraft, slide: BidSlide | undefined, maxBidTextLength?: number) {
  const comment = draft.nk_comment ?? ''
  const isMissing = !comment && getComments4ClientElement(slide?.elements)?.required
  if (isMissing || getUnicodeTextLength(comment) > (maxBidTextLength || Number.POSITIVE_INFINITY))
    return 'comment'

  const isRange = draft.nk_stoim_range === RANGE_NUM_RANGE
  const bounds = isRange
    ? {priceFrom: draft.nk_stoim_min, priceTo: draft.nk_stoim_max}
    : {priceFrom: draft.nk_stoim}
  if (!bidValidate({...bounds, isRange, bidRequired: getStavkaElement(slide?.elements)?.required}))
    return 'price'
}

/** The prices of the mode that isn't chosen, emptied. */
export const otherModeCleared = ({nk_stoim_range}: Price): Partial<Price> =>
  nk_stoim_range === RANGE_NUM_RANGE ? {nk_stoim: 0} : {nk_stoim_min: 0, nk_stoim_max: 0}

/** What a bid takes from the draft. */
export function bidFieldsOf(draft: BidDraft) {
  const {
    nk_stoim,
    nk_stoim_min,
    nk_stoim_max,
    nk_stoim_range: _mode,
    ...rest
  } = {...draft, ...otherModeCleared(draft)}
  return {
    ...rest,
    nk_stoim: nk_stoim || undefined,
    nk_stoim_min: nk_stoim_min || undefined,
    nk_stoim_max: nk_stoim_max || undefined,
  }
}

export const withTemplate = (comment: string | undefined, text: string) =>
  comment ? `${comment.trim()} ${text}`.trim() : text
