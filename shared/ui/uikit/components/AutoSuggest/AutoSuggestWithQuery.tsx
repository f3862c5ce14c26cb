// No screen reaches this.
import {AutoSuggestView, type AutoSuggestViewProps} from './AutoSuggestView'
import type {AutoSuggestItem} from './suggestions'

export interface AutoSuggestWithQueryProps<Item extends AutoSuggestItem>
  extends Omit<AutoSuggestViewProps<Item>, 'suggestions' | 'isLoading'> {
  queryResult: {data?: readonly Item[] | null; isLoading?: boolean}
  /** Told the text at every change. */
  onQueryRequested: (text: string) => void
}

/** Lists the result of the caller's query. The caller keeps the text too, in `inputProps`. */
export function AutoSuggestWithQuery<Item extends AutoSuggestItem>({
  queryResult,
  onQueryRequested,
  inputProps,
  ...viewProps
}: AutoSuggestWithQueryProps<Item>) {
  function onChangeText(text: string) {
    onQueryRequested(text)
    inputProps?.onChangeText?.(text)
  }
  return (
    <AutoSuggestView
      {...viewProps}
      inputProps={{...inputProps, onChangeText}}
      isLoading={queryResult.isLoading}
      suggestions={queryResult.data ?? []}
    />
  )
}
