/*
 * Compares the whole text of the document with what each part of an order's card should show, so
 * the order of the pieces and any stray text count as much as the words. The components go through
 * renderOnCard, with fetchGQL mocked, while the date function is called directly under a frozen
 * clock. The call test works on the store and the query cache instead of pressing anything.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import type {AppStore} from '@vandro/ke-common/store/types'
import {fetchGQL} from '@vandro/network/gql/fetchGQL'
import {useUnreadMessageCountQuery} from '../actions/unreadMessageCount.generated'
import {TagsList} from '../header/TagsList'
import {renderOnCard} from '../testing/renderOnCard'
import {getReadableDatetime} from './getReadableDatetime'
import {MetroList} from './MetroList'
import {Phone, trackPhoneNumberClick} from './Phone'
import {Price} from './Price'

// Each request resolves to null, and the number of calls shows whether a phone click was reported.
jest.mock('@vandro/network/gql/fetchGQL', () => ({fetchGQL: jest.fn(async () => null)}))

// The date cases freeze the clock; real timers come back after each test so that the others don't
// inherit it.
afterEach(() => jest.useRealTimers())

test('prices come first among the tags, and the stored list keeps its order', () => {
  // Sorting a frozen array in place throws, so this passes only if the component orders a copy. B
  // stays before D, and A before C.
  const tags = Object.freeze([
    {text: 'A'},
    {text: 'B', type: 'PRICE'},
    {text: 'C', type: 'BONUS'},
    {text: 'D', type: 'PRICE'},
  ])
  renderOnCard(<TagsList tags={tags} />)
  expect(document.body.textContent).toBe('B•D•A•C')
})

test.each([
  ['+7 999 123-45-67', 'Телефон+7 999 123-****'],
  ['откроется после отклика', 'Телефоноткроется после отклика'],
])('the phone "%s"', (txt, shown) => {
  // The label "Телефон 2:" is shown as "Телефон", and the last four digits are masked. A text that
  // isn't a number stays whole.
  renderOnCard(<Phone orderId="7" param={{code: 'phone', label: 'Телефон 2:', txt}} />)
  expect(document.body.textContent).toBe(shown)
})

test('a call is told to the chat of the order, if there is one', async () => {
  const {store} = renderOnCard(<Phone orderId="7" />)
  const track = () => act(() => (store as unknown as AppStore).dispatch(trackPhoneNumberClick('7')))
  // Writes under the key that the unread count query uses for order 7, so the answer counts as
  // already loaded.
  const setChats = (messengerChats: object[]) =>
    queryCache.setQueryData(useUnreadMessageCountQuery.getKey({relType: 'ORDER', relValue: '7'}), {
      messengerChats,
    })
  setChats([])
  await track()
  expect(fetchGQL).not.toHaveBeenCalled()

  setChats([{unreadMessageCount: 0}])
  await track()
  expect(fetchGQL).toHaveBeenCalledTimes(1)
})

// The old price needs both a price text and a negative percentage: -10 with "900" shows it, 10 or
// an empty text doesn't.
test.each([
  ['a discount', '900', -10, 'Цена900 руб.1000 руб.Акция'],
  ['a surcharge', '900', 10, 'Цена900 руб.Акция'],
  ['no text', '', -10, 'ЦенаАкция'],
])('a price with %s', (_, txt, dynamic_percentage, shown) => {
  const details = {price: 900, rub: 'руб.', old_price: '1000 руб.', dynamic_percentage, reason: 'акция'}
  renderOnCard(<Price orderId="7" param={{code: 'price', label: 'Цена', txt, details}} />)
  expect(document.body.textContent).toBe(shown)
})

test('more than six stations are folded', () => {
  // Seven stations; slice(1) leaves the six that still fit without folding.
  const lines = [...'abcdefg'].map(name => ({name}))
  const six = renderOnCard(<MetroList lines={lines.slice(1)} />)
  expect(document.body.textContent).toBe('bcdefg')
  // The next check reads the whole body, which would otherwise hold both lists.
  six.unmount()

  renderOnCard(<MetroList lines={lines} />)
  expect(document.body.textContent).toBe('abcdefещё 1')
  fireEvent.click(screen.getByText('ещё 1'))
  expect(document.body.textContent).toBe('abcdefgскрыть')
})

test.each([
  ['2025-03-14T12:00', 'Оставлен 2 часа назад'],
  ['2025-03-13T09:05', 'Оставлен вчера в 09:05'],
  ['2024-01-05T18:30', 'Оставлен 5 января 2024 в 18:30'],
])('%s reads "%s"', (time, text) => {
  // Times without a zone are read as local, both here and in the table, so the expected texts hold
  // in any time zone. From 12:00 to 14:10 is shown as 2 hours.
  jest.useFakeTimers({now: new Date('2025-03-14T14:10')})
  expect(getReadableDatetime('Оставлен ', new Date(time).getTime() / 1000)).toBe(text)
})
