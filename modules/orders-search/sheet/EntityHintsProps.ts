import type {FulltextSuggestEntity, SearchQueryItem} from '~/entities/ke-orders-entity'

export interface EntityHintsProps {
  items: FulltextSuggestEntity[]
  /** All hints of the answer: analytics number them through, whichever block shows them. */
  unfilteredItems: FulltextSuggestEntity[]
  onPress(query: SearchQueryItem[] | null | undefined, hintIndex?: number): void
}
