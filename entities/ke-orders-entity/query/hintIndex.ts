import type {
  FulltextSuggest,
  FulltextSuggestEntity,
  FulltextSuggestList,
  FulltextSuggestResponse,
} from './FulltextSuggest'

type Hint = {id: string} | null

/** Hints are numbered from 1. One that is not in the list gives the offset itself. */
const numberOf = (hint: Hint | undefined, hints: readonly Hint[] | null | undefined, offset: number) =>
  hint && hints ? hints.findIndex(other => other?.id === hint.id) + 1 + offset : undefined

export const getFulltextSuggestEntityIndex = (
  entity?: FulltextSuggestEntity | null,
  entities?: readonly FulltextSuggestEntity[] | null,
) => numberOf(entity, entities, 0)

/** Rows are numbered after the entity hints, whose count is the offset. */
export const getFulltextSuggestItemIndex = (
  suggest?: FulltextSuggest | null,
  suggests?: FulltextSuggestList | null,
  offset = 0,
) => numberOf(suggest, suggests, offset)

export const getRowIndexInAnswer = (row: FulltextSuggest, answer: FulltextSuggestResponse | null) =>
  getFulltextSuggestItemIndex(row, answer?.suggests, answer?.entities?.length)
