/*
 * Shows AutoSuggest twice: over a local list, and over an async function that it asks for
 * suggestions. Both draw on the same places and matching options. They also share one chosen key,
 * so picking a place in one makes it the selected key in the other.
 */
import {useState} from 'react'
import {AutoSuggest, getSuggestions} from '~/shared/ui/uikit'
import {Specimen} from '../Specimen'

const PLACES = [
  {id: 1, text: 'Москва'},
  {id: 2, text: 'Мосальск', description: 'Калужская область'},
  {id: 3, text: 'Подмосковье'},
  {id: 4, text: 'Тула', description: 'Тульская область'},
  {id: 5, text: 'Тверь'},
  {id: 6, text: 'Казань'},
  {id: 7, text: 'Самара'},
  {id: 8, text: 'Сочи'},
]

const OPTIONS = {mode: 'CONTAINS', withHighlighting: true} as const

/**
 * Waits a second and a half before matching locally, which leaves time to see how the field
 * behaves while a reply is pending.
 */
async function askSlowly(text: string) {
  await new Promise(resolve => setTimeout(resolve, 1500))
  return getSuggestions(text, PLACES, OPTIONS)
}

export default function SuggestPage() {
  const [chosen, setChosen] = useState<string | number>()
  // The negative margin widens the field by 16 on each side, beyond its parent's content edges.
  const shared = {
    selectedSuggestionKey: chosen,
    onSuggestionSelected: setChosen,
    style: {height: 400, marginHorizontal: -16},
  }
  return (
    <>
      <Specimen title="AutoSuggest">
        <AutoSuggest
          {...shared}
          inputProps={{placeholder: 'Город'}}
          suggestions={PLACES}
          requestSuggestionsOptions={OPTIONS}
        />
      </Specimen>
      <Specimen title="onSuggestionsRequested">
        <AutoSuggest
          {...shared}
          inputProps={{placeholder: 'Спросить сервер'}}
          debounceTime={300}
          onSuggestionsRequested={askSlowly}
          alwaysShowDivider
        />
      </Specimen>
    </>
  )
}
