// No screen reaches this, only the gallery.
import {usePersistCallback} from '@vandro/hooks'
import {useState} from 'react'
import {AutoSuggestView, type AutoSuggestViewProps} from './AutoSuggestView'
import {
  type AutoSuggestItem,
  getSuggestions,
  type SuggestionKey,
  type SuggestionsOptions,
} from './suggestions'
import {type SuggestionsFetcherOptions, useSuggestionsFetcher} from './useSuggestionsFetcher'

export interface AutoSuggestProps<Item extends AutoSuggestItem>
  extends Omit<AutoSuggestViewProps<Item>, 'suggestions' | 'isLoading' | 'testId'>,
    Partial<Omit<SuggestionsFetcherOptions<Item>, 'defaultSuggestions'>> {
  initialValue?: string
  /** Shown at first, and filtered by the text unless `onSuggestionsRequested` is given. */
  suggestions?: readonly Item[]
  requestSuggestionsOptions?: SuggestionsOptions
  onSuggestionSelected: (key: SuggestionKey, item: Item, index: number) => void
}

/** Keeps its text and its list itself. A chosen suggestion becomes the text, and the list stays as it was. */
export function AutoSuggest<Item extends AutoSuggestItem>({
  initialValue = '',
  inputProps,
  suggestions: given = [],
  requestSuggestionsOptions,
  debounceTime,
  onSuggestionsRequested = text => getSuggestions(text, given, requestSuggestionsOptions),
  onSuggestionSelected,
  onError,
  ...viewProps
}: AutoSuggestProps<Item>) {
  const [value, setValue] = useState(initialValue)
  const {isLoading, suggestions, onFetchSuggestions} = useSuggestionsFetcher({
    onSuggestionsRequested,
    debounceTime,
    onError,
    defaultSuggestions: given,
  })
  const choose = usePersistCallback((key: SuggestionKey, item: Item, index: number) => {
    onSuggestionSelected(key, item, index)
    setValue(item.text)
  })

  function onChangeText(text: string) {
    setValue(text)
    onFetchSuggestions(text)
    inputProps?.onChangeText?.(text)
  }

  return (
    <AutoSuggestView
      {...viewProps}
      testId="AutoSuggest"
      inputProps={{...inputProps, value, onChangeText}}
      isLoading={isLoading}
      suggestions={suggestions}
      onSuggestionSelected={choose}
    />
  )
}
