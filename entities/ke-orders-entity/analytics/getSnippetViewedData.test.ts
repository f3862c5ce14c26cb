/*
 * Checks the estimate of how much of an order's description and places fits into its row.
 */
import {fakeSnippet} from '../testing/fakeSnippet'
import {getSnippetViewedData} from './getSnippetViewedData'

// The limit is 3 × 10 = 30. Three wide letters reach 30 without passing it, so a fourth is taken.
test.each([
  ['шшшш', 'шшшш'],
  ['шшшшш', 'шшшш'],
  ['ТТТТТ', 'ТТТТ'],
])('three lines of 10 points show of "%s" up to the first letter that overflows', (description, visible) => {
  expect(getSnippetViewedData(fakeSnippet('1', {description}), 10).viewedDescription).toBe(visible)
})

// The limit is 90: ten letters of 8.5 make 85, and the eleventh brings 93.5.
test('narrow letters take less room', () => {
  expect(
    getSnippetViewedData(fakeSnippet('1', {description: 'т'.repeat(20)}), 30).viewedDescription,
  ).toHaveLength(11)
})

// The cut falls inside the third name. The second place has no code and gives an empty text; an
// address without places gives none.
test('a place counts when its whole name fits into the line', () => {
  const geoplaces = [{code: 'a', name: 'Сокол'}, {name: 'Фили'}, {code: 'c', name: 'Таганская'}]
  const geo = {orderLocation: {address: 'Сокол'}, clientMayCome: {geoplaces}}

  expect(getSnippetViewedData(fakeSnippet('1', {geo}), 170)).toMatchObject({
    clientHomePlaceId: [],
    clientAwayPlacesIds: ['a', ''],
  })
})
