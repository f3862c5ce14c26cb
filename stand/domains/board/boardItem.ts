import type {
  KeSearchAdFoxBanner,
  KeSearchCarousel,
  KeSearchDivider,
  KeSearchEmptyState,
  KeSearchPremiumBlock,
  KeSearchPremiumRepeatBlock,
  KeSearchStories,
  KeSearchSurvey,
} from '@vandro/network/schema.generated'
import type {Snippet} from './snippet'

/** An element of the board; the schema finds its type by the name. */
export type BoardItem =
  | Snippet
  | ({__typename: 'KeSearchStories'} & KeSearchStories)
  | ({__typename: 'KeSearchCarousel'} & KeSearchCarousel)
  | ({__typename: 'KeSearchDivider'} & KeSearchDivider)
  | ({__typename: 'KeSearchEmptyState'} & KeSearchEmptyState)
  | ({__typename: 'KeSearchSurvey'} & KeSearchSurvey)
  | ({__typename: 'KeSearchPremiumBlock'} & KeSearchPremiumBlock)
  | ({__typename: 'KeSearchPremiumRepeatBlock'} & KeSearchPremiumRepeatBlock)
  | ({__typename: 'KeSearchAdFoxBanner'} & KeSearchAdFoxBanner)
