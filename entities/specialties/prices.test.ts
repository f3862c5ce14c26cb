/*
 * Pins down how a price is worded, compared and turned into the list for a save request. The cases
 * are mostly the borders between zero, absent and empty values.
 */
import {generatePriceString, generateSelectedItemsToSend, isPricesEqual} from './prices'
import type {ServicePrice} from './records'
import {fakeNode} from './testing/fakeNode'

/**
 * The price 900 shows only when no entry is given, but the unit name is looked up here for every
 * entry.
 */
const saved = fakeNode('1', {price: 900, selectedUnit: '5', units: [{id: '5', name: 'час'}]})

test.each<[ServicePrice | undefined, string]>([
  [undefined, '900 ₽ за час'],
  [{}, ''],
  [{price_from: 1500, price_to: 3000, edizm_id: '9'}, '1500 ₽ за услугу'],
  [{price_to: 3000}, ''],
  [{is_range: true, price_from: 1500, price_to: 3000, edizm_id: '5'}, '1500—3000 ₽ за час'],
  [{is_range: true, price_from: 1500, price_to: 1500}, '1500 ₽ за услугу'],
  [{is_range: true, price_from: 1500}, 'от 1500 ₽ за услугу'],
  [{is_range: true, price_from: 0, price_to: 500}, 'до 500 ₽ за услугу'],
  [{is_range: true}, ''],
])('the price %j reads "%s"', (entry, text) => {
  // An undefined `entry` triggers the default parameter and so the saved price, while `{}` counts
  // as an entry without a price.
  expect(generatePriceString(saved, entry)).toBe(text)
})

test.each<[ServicePrice | undefined, ServicePrice | undefined, boolean]>([
  [undefined, undefined, true],
  [{}, undefined, false],
  [{is_range: true}, {is_range: false}, true],
  [{price_from: 100}, {price_from: 100, is_range: false}, false],
  [{price_from: 0}, {}, false],
  [{comment: ''}, {}, false],
  [{price_to: 100, edizm_id: '1'}, {price_to: 100, edizm_id: '1'}, true],
])('%j and %j are the same price: %s', (one, other, isEqual) => {
  expect(isPricesEqual(one, other)).toBe(isEqual)
})

// For id 2 the lower bound 0 becomes undefined, and `toEqual` ignores undefined fields.
test('a range with only an upper bound is sent from 0, and a missing price not at all', () => {
  expect(
    generateSelectedItemsToSend({1: {price_to: 700}, 2: {price_from: 0}, 3: {price_from: 5}}, ['3']),
  ).toEqual([{id: '1', price_from: 0, price_to: 700}, {id: '2'}])
})
