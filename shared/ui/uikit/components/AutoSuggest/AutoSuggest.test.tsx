/*
 * Tests the suggestion inputs from outside: it types into the text box and reads what is drawn
 * under it. A source that answers on command lets requests overlap in a chosen order, and fake
 * timers stand in for the pauses.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {renderInKit} from '../../testing/renderInKit'
import {AutoSuggest, type AutoSuggestProps} from './AutoSuggest'
import {AutoSuggestWithQuery} from './AutoSuggestWithQuery'
import type {AutoSuggestItem} from './suggestions'

const type = (value: string) => fireEvent.change(screen.getByRole('textbox'), {target: {value}})
/**
 * Text content leaves out what is typed into the input, so this is the list, the loader or the
 * empty view.
 */
const shownText = () => screen.getByTestId('AutoSuggest').textContent

/** Draws the input over a source that answers when the test tells it to. */
function drawWithSlowSource(props: Partial<AutoSuggestProps<AutoSuggestItem>> = {}) {
  // Kept by the text asked for, so that requests can be settled in another order than they were
  // made. A second request for the same text would replace the first.
  const asked = new Map<string, {resolve(items: AutoSuggestItem[]): void; reject(error: Error): void}>()
  const source = (text: string) =>
    new Promise<AutoSuggestItem[]>((resolve, reject) => asked.set(text, {resolve, reject}))
  renderInKit(<AutoSuggest onSuggestionsRequested={source} onSuggestionSelected={jest.fn()} {...props} />)
  return {
    asked,
    answer: (query: string, text: string) => act(async () => asked.get(query)?.resolve([{text}])),
    refuse: (query: string, error: Error) => act(async () => asked.get(query)?.reject(error)),
  }
}

// Fake timers put in by one test must not reach the next.
afterEach(() => jest.useRealTimers())

test('only the newest request ends the loading and writes the list', async () => {
  const {answer} = drawWithSlowSource()
  for (const text of ['м', 'мо', 'мос']) type(text)

  // This answer is outdated on arrival, so the loader stays. Below, «мо» comes after «мос» and
  // must not replace its list.
  await answer('м', 'Минск')
  expect(shownText()).toBe('Секундочку...')
  await answer('мос', 'Москва')
  await answer('мо', 'Можайск')
  expect(shownText()).toBe('Москва')
})

test('a refusal of the newest request is handed on, and the list before it comes back', async () => {
  const onError = jest.fn()
  const error = new Error('Network request failed')
  const {refuse} = drawWithSlowSource({onError, suggestions: [{text: 'Тула'}]})
  for (const text of ['м', 'мо']) type(text)
  await refuse('м', new Error('Late'))
  // Only this error reaches `onError`, as «м» had a newer request after it when it was refused.
  await refuse('мо', error)
  expect(onError.mock.calls).toEqual([[error]])
  expect(shownText()).toBe('Тула')
})

test('the line under the input goes with the list that was scrolled', async () => {
  jest.useFakeTimers()
  const {answer} = drawWithSlowSource({suggestions: [{text: 'Тула'}]})
  const lineOpacity = () => getComputedStyle(screen.getByTestId('divider')).opacity
  const list = screen.getByTestId('autoSuggestFlatList')
  // The offset is set by hand, because the event alone moves nothing.
  list.scrollTop = 50
  fireEvent.scroll(list)
  // A scroll has ended when nothing has moved for this long.
  act(() => jest.advanceTimersByTime(100))
  expect(lineOpacity()).not.toBe('0')

  // The loader takes the scrolled list away, so the new one begins without the line.
  type('м')
  await answer('м', 'Минск')
  expect(lineOpacity()).toBe('0')
})

test('fast typing makes one request, after the pause', () => {
  jest.useFakeTimers()
  const {asked} = drawWithSlowSource({debounceTime: 500})
  type('м')
  act(() => jest.advanceTimersByTime(499))
  type('мо')
  // «мо» was typed at 499 ms and started the pause afresh, so its request is due at 999 ms. Now it
  // is 998 ms, and no loader shows yet.
  act(() => jest.advanceTimersByTime(499))
  expect(shownText()).toBe('Ничего не нашлось')

  act(() => jest.advanceTimersByTime(1))
  expect([...asked.keys()]).toEqual(['мо'])
})

// With no `data` and no loading flag the footer's text must be all there is: no loader and no
// empty view.
test('a query without data lists nothing, and a footer takes the place of the empty view', () => {
  const onQueryRequested = jest.fn()
  const {container} = renderInKit(
    <AutoSuggestWithQuery
      queryResult={{}}
      onQueryRequested={onQueryRequested}
      ListFooterComponent={<Text>Добавить свой</Text>}
    />,
  )
  type('мос')
  expect(onQueryRequested.mock.calls).toEqual([['мос']])
  expect(container.textContent).toBe('Добавить свой')
})
