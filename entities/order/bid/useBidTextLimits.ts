import {useAtomValue} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {useOrderBidFormsQuery} from './orderBidForms.generated'

/** The longest comment and template text, in code points. Without an order, or until the answer, there is no limit. */
export function useBidTextLimits(orderId = '') {
  const prepId = useAtomValue(profileIdAtom)
  const limits = useOrderBidFormsQuery({prepId, orderId}, {enabled: Boolean(prepId && orderId)}).data
    ?.orderBidForms
  return {
    maxBidTextLength: limits?.maxBidTextLength ?? undefined,
    maxTemplateTextLength: limits?.maxTemplateTextLength ?? undefined,
  }
}
