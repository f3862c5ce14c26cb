/*
 * Gathers tags into a local list of elements, which the form reads through `useListField`. Two
 * loads run side by side: `offered` depends on what is already chosen, `found` on the typed text.
 * Choosing and removing both go through `change`, which stores the new list and clears the text;
 * the new list alters the request's parameters, and that starts the next offer.
 */
import {useResetValueOnDefaultChange} from '@vandro/hooks'
import {logger} from '@vandro/ke-logger'
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {useState} from 'react'
import {View} from 'react-native'
import {createStyleSheet, useModalSheet, useStyleSheet} from '~/shared/ui/uikit'
import type {ElementProps} from '../../body/formContext'
import {FORMS_TAGS} from '../../failures'
import type {SuggestParams} from '../../mobileMethods'
import type {KEFormBaseElement} from '../../protocol/elementRecords'
import {useListField} from '../../state/useField'
import {getElementKey, getHighestValueIndex, getValuesFormElement} from '../../values/elementTree'
import {FakeSuggestInput, SuggestModal} from './SuggestModal'
import {TagChip, TagsList} from './Tag'
import {useSuggestions} from './useSuggestions'

const SEARCH_DELAY_MS = 1000
/**
 * One constant array, so that the default handed to `useResetValueOnDefaultChange` stays the same
 * between renders when the element has no tags.
 */
const NO_TAGS: KEFormBaseElement[] = []

/**
 * A suggestion type that is not listed here gives an undefined code.
 */
const CODES: Partial<Record<string, SuggestParams['code']>> = {
  SPECIALIZATION: 'special_tags',
  REGISTRATION_REGION: 'registrationRegions',
}

interface Suggestion {
  text: string
  value: string
}

const getSuggest = apiV2RequestCreator('getSuggest')

/**
 * Turns a failure into undefined, which is how `useSuggestions` learns of it. A rejection would
 * leave its loading flag on.
 */
async function fetchSuggestions(params: SuggestParams): Promise<Suggestion[] | undefined> {
  try {
    const {suggestions} = await getSuggest(params)
    // Values become strings because they are later compared strictly with the strings in the tags'
    // nodes: 7 would not match '7'.
    return suggestions.map(({label, value}) => ({text: label, value: String(value)}))
  } catch (error) {
    logger.error({msgData: {error}, tags: FORMS_TAGS}, 'Ошибка загрузки саджестов')
    return undefined
  }
}

/**
 * With the element id 'tags', the value id 'spec' and the index 2, the tag gets the id 'tags-2'
 * and its node 'spec.2'. An element without a value lends its own id: 'tags.2'.
 */
const createTagElement = (
  {id, value: stem}: KEFormBaseElement,
  {text, value}: Suggestion,
  index: number,
): KEFormBaseElement => ({
  id: `${id}-${index}`,
  type: 'Tag',
  label: text,
  value: {id: `${stem?.id ?? id}.${index}`, type: 'STRING', value: {s: value}},
})

/** Tags chosen from those offered under the field, or found by text in a sheet. Each is sent as a node of its own. */
export function SuggestWithTags({element}: ElementProps<'SuggestWithTags'>) {
  const styles = useStyleSheet(styleSheet)
  const sheet = useModalSheet()
  const [term, setTerm] = useState('')
  const [tags, setTags] = useState(element.elements ?? NO_TAGS)
  useResetValueOnDefaultChange(setTags, element.elements ?? NO_TAGS)
  useListField(element, () => tags.map(getValuesFormElement))

  // A tag whose node holds no string is left out.
  const selectedIds = tags.flatMap(({value}) => value?.value?.s ?? [])
  const params = {code: CODES[element.suggestionType ?? ''], selectedIds, lastSelectId: selectedIds.at(-1)}
  // The serialized parameters serve as the query: the string changes with the choice and not with
  // each render. It is never empty, so an offer is also loaded on mount.
  const offered = useSuggestions(JSON.stringify(params), 0, () => fetchSuggestions({...params, term: ''}))
  const found = useSuggestions(term, SEARCH_DELAY_MS, () => fetchSuggestions({...params, term}))
  // Until something has been looked for, the sheet too shows what is offered.
  const inSheet = found.suggestions || found.reload ? found : offered
  // The old offer stays until the next answer arrives, so a tag just chosen has to be taken out
  // here.
  const notChosen = (suggestions: Suggestion[] = []) =>
    suggestions.filter(({value}) => !selectedIds.includes(value))

  // An empty text drops what was found, and the sheet goes back to the offer.
  function change(next: KEFormBaseElement[]) {
    setTerm('')
    setTags(next)
  }
  // Counting from the highest index keeps ids apart after a removal: with 0 and 2 left, the list's
  // length would give 2 again, while this gives 3.
  const choose = (suggestion: Suggestion) =>
    change([...tags, createTagElement(element, suggestion, getHighestValueIndex(tags) + 1)])

  // Shown twice, on the page and at the top of the sheet. A tag without a label is not drawn but
  // stays in the list.
  const chosenTags = (
    <TagsList>
      {tags.map(
        (tag, index) =>
          !!tag.label && (
            <TagChip
              key={getElementKey(tag, index)}
              text={tag.label}
              color="g100"
              backgroundColor="g500"
              onDelete={() => change(tags.filter(other => other !== tag))}
            />
          ),
      )}
    </TagsList>
  )

  return (
    <>
      {chosenTags}
      <FakeSuggestInput style={styles.field} placeholder={element.inputPlaceholder} onPress={sheet.open} />
      <TagsList>
        {notChosen(offered.suggestions).map(suggestion => (
          <TagChip key={suggestion.value} text={suggestion.text} onPress={() => choose(suggestion)} />
        ))}
      </TagsList>
      <SuggestModal
        sheet={sheet}
        header={<View style={styles.tagsInSheet}>{chosenTags}</View>}
        value={term}
        placeholder={element.inputPlaceholder}
        isLoading={offered.isLoading || found.isLoading}
        items={inSheet.reload ? [] : notChosen(inSheet.suggestions)}
        reload={inSheet.reload}
        onChangeText={setTerm}
        onSelect={choose}
      />
    </>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  field: {marginVertical: spaces[4]},
  tagsInSheet: {paddingHorizontal: spaces[6], paddingBottom: spaces[2]},
}))
