/*
 * Sorts an order's parameters by code into the shares that the card's blocks draw. Each group of
 * codes is a lookup table, and the union of them all decides by exclusion what is general
 * information. The order's own notices are turned into parameters of the same shape and added
 * behind the server's.
 */
import {ADDITIONAL_INFO_TYPES, type OrderParam, type OrderRecord, type ParamDetails} from '~/entities/order'

const PRICE_CODE = 'price'
const PHONE_CODE = 'phone'
const REVIEW_CODE = 'otzyv'
const OWN_REVIEW_CODE = 'ownReview'
const ZELKO_STANDARD_WIDGET = 'zelkoStandardWidget'
const ZELKO_STANDARD_CLIENT_ORDER = 'zelkoStandardClientOrder'

type Codes = Readonly<Record<string, true>>

/**
 * codes('geo', 'formatz') gives {geo: true, formatz: true}. The order of the arguments has no
 * effect on the order of the blocks' parameters.
 */
const codes = (...list: string[]): Codes => Object.fromEntries(list.map(code => [code, true]))

const HANDLED_ALLOC_PARAMS_CODES_BY_MAP = codes('geo', 'formatz')
const HANDLED_BASE_ORDER_INFO_PARAMS_CODES_BY_MAP = codes('orderDetails', 'additionalInfo')
const HANDLED_CLIENT_INFO_PARAMS_CODES_BY_MAP = codes('clientInfo', 'duplicates')
const HANDLED_BADGES_PARAMS_CODES_BY_MAP = codes(
  'badgeHighChances',
  'badgeAskPrice',
  'badgeWithPhone',
  'badgeBudgetCategoryTop',
  'badgeBudgetCategoryEconomy',
  'clientPaymentWithZelko',
)

/** A parameter with any other code is general information. */
const HANDLED_PARAMS_CODES_BY_MAP: Codes = {
  ...codes('ofiles', 'ofiles_doc', PRICE_CODE, PHONE_CODE, REVIEW_CODE, OWN_REVIEW_CODE, 'orderSurvey'),
  ...codes(ZELKO_STANDARD_CLIENT_ORDER, ZELKO_STANDARD_WIDGET),
  ...HANDLED_ALLOC_PARAMS_CODES_BY_MAP,
  ...HANDLED_BASE_ORDER_INFO_PARAMS_CODES_BY_MAP,
  ...HANDLED_CLIENT_INFO_PARAMS_CODES_BY_MAP,
  ...HANDLED_BADGES_PARAMS_CODES_BY_MAP,
}

/**
 * Carries a code that the base information already handles, so the notice can share a list with
 * the server's parameters. The details type sets it apart.
 */
const notice = (txt: string, details: ParamDetails): OrderParam => ({
  code: 'additionalInfo',
  label: '',
  txt,
  details,
})

/**
 * Gives an empty list when there are no alerts, so the result can be spread without a check.
 */
export const alertParams = (order?: OrderRecord) =>
  order?.full_view?.alerts?.map(text => notice(text, {type: ADDITIONAL_INFO_TYPES.WARN})) ?? []

/**
 * Gives a list of one or none, to be spread like the alerts.
 */
export function areplParams(order?: OrderRecord) {
  const arepl = order?.full_view?.arepl
  return arepl ? [notice(arepl.title, {type: ADDITIONAL_INFO_TYPES.ERROR, button: arepl.button})] : []
}

/** Deals an order's parameters out to the card's blocks. Each block gets them in the server's order. */
export function paramsByBlock(order?: OrderRecord) {
  const params = order?.full_view?.params ?? []
  // When a code comes twice only the first parameter counts. The second doesn't fall through to
  // the general list, as its code is a handled one.
  const first = (wanted: string) => params.find(({code}) => code === wanted)
  // Unlike first, this keeps every parameter with a wanted code, repeated ones included.
  const among = (wanted: Codes) => params.filter(({code}) => wanted[code])
  // A code given to a block must also be in HANDLED_PARAMS_CODES_BY_MAP, or it would show a second
  // time under general. 'orderSurvey' is in that table but goes to no block here, which keeps it
  // off the general list.
  return {
    gallery: first('ofiles'),
    files: first('ofiles_doc'),
    hasStandardOffer: Boolean(first(ZELKO_STANDARD_WIDGET)),
    hasStandardClientOrder: Boolean(first(ZELKO_STANDARD_CLIENT_ORDER)),
    general: params.filter(({code}) => !HANDLED_PARAMS_CODES_BY_MAP[code]),
    placement: among(HANDLED_ALLOC_PARAMS_CODES_BY_MAP),
    badges: among(HANDLED_BADGES_PARAMS_CODES_BY_MAP),
    phone: first(PHONE_CODE),
    price: first(PRICE_CODE),
    baseInfo: [
      ...among(HANDLED_BASE_ORDER_INFO_PARAMS_CODES_BY_MAP),
      ...areplParams(order),
      ...alertParams(order),
    ],
    review: first(REVIEW_CODE),
    ownReview: first(OWN_REVIEW_CODE),
    client: among(HANDLED_CLIENT_INFO_PARAMS_CODES_BY_MAP),
  }
}
