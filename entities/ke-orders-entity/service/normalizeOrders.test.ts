import {fakeSnippet} from '../testing/fakeSnippet'
import {normalizeHistoryOrders, normalizeOrders} from './normalizeOrders'

const carousel = {
  id: 'c1',
  type: 'CAROUSEL',
  snippets: [{id: '1', isFresh: true}, {id: '2'}, {id: ''}],
}
const divider = {id: 'd1', type: 'DIVIDER'}
const first = fakeSnippet('1', {score: 0.5, schedule: 'Завтра'})
const orders = [first, {id: 's', type: 'STORIES'}, carousel, {id: 'x', type: 'FROM_THE_FUTURE'}, divider]

test('a page is split into its order, its orders and its other items; unknown kinds are skipped', () => {
  expect(normalizeOrders({orders})).toEqual({
    boardItemsPositionList: [
      {type: 'SNIPPET', id: '1', score: 0.5},
      {type: 'STORIES', id: 'STORIES'},
      {type: 'CAROUSEL', id: 'c1'},
      divider,
    ],
    // The carousel's poorer copy of the first order takes nothing away from it.
    byId: {1: {...first, isFresh: true}, 2: {id: '2', type: 'SNIPPET'}},
    secondaryItemsById: {c1: carousel, d1: divider},
  })
})

test('the history takes the orders alone', () => {
  expect(normalizeHistoryOrders({orders})).toEqual({
    boardItemsPositionList: [{type: 'SNIPPET', id: '1', score: 0.5}],
    byId: {1: first},
    secondaryItemsById: {},
  })
})
