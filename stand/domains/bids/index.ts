/*
 * Joins the mobile operations for claims and templates with one query, which gives the text limits
 * for a bid, or an empty object for an order of the standard kind.
 */
import type {OrderBidForms, QueryOrderBidFormsArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {kindOf} from '../orderCard/orderKinds'
import {claims} from './claims'
import {MAX_TEMPLATE_TEXT_LENGTH, templates} from './templates'

const LIMITS = {maxBidTextLength: 500, maxTemplateTextLength: MAX_TEMPLATE_TEXT_LENGTH}

export const domain: CreateDomain = world => ({
  mobile: {...claims(world), ...templates()},
  query: {
    // A form may come without limits.
    orderBidForms: ({orderId}: QueryOrderBidFormsArgs): OrderBidForms =>
      kindOf({id: orderId}) === 'standard' ? {} : LIMITS,
  },
})
