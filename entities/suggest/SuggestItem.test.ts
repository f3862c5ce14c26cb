/*
 * Checks the name filter with three names, of which two match whatever their case or spelling of
 * "ё".
 */
import {filterValues} from './SuggestItem'

test('a search ignores the case and the dots of "ё", and gives copies that have a type', () => {
  const items = ['Ёлка', 'Новогодняя елка', 'Сосна'].map(name => ({code: name, name}))
  expect(filterValues(items, 'ёлК')).toEqual(items.slice(0, 2).map(item => ({...item, type: 'cell'})))
  expect(items[0]).not.toHaveProperty('type')
})
