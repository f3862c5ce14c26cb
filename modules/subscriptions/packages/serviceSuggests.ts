/*
 * Converts service tags to suggest items and back, and links nested suggest items to their
 * parents.
 */
import {type SuggestItem, SuggestItemTypes} from '~/entities/suggest'
import type {SubscriptionServiceTag} from './packageRecords'

export const subscriptionTagsToSuggestItems = (tags: SubscriptionServiceTag[]): SuggestItem[] =>
  tags.map(({id, name, removable}) => ({
    type: SuggestItemTypes.CELL,
    code: String(id),
    name,
    isDisabled: !removable,
    isSelected: true,
  }))

/**
 * Reads the code back as a decimal id, so '12' becomes 12. `removable` and `icon` are not
 * restored.
 */
export const selectedSuggestItemsToSubscriptionTags = (items: SuggestItem[]): SubscriptionServiceTag[] =>
  items.map(({code, name}) => ({id: Number.parseInt(code, 10), name}))

/**
 * Copies the children instead of changing them. Their `parentItem` is the item as it came, whose
 * own children carry no link.
 */
export const setParentsToSuggestItems = (items: SuggestItem[]) =>
  items.map(parentItem =>
    parentItem.type === SuggestItemTypes.GROUP || parentItem.type === SuggestItemTypes.MULTI_SELECT
      ? {...parentItem, items: parentItem.items?.map(child => ({...child, parentItem}))}
      : parentItem,
  )
