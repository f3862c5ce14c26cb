/*
 * Checks which name wins when a moderation is pending, and which badges pass the filter.
 */
import {getName, getVisibleBadges} from './headRules'

// The last row matters: an empty new name still replaces the old one, because only null and
// undefined fall back.
test.each([
  [null, 'Котов'],
  [[{key: 'avatar', value: 'new.jpg'}], 'Котов'],
  [[{key: 'name', value: null}], 'Котов'],
  [[{key: 'name', value: 'Кошкин'}], 'Кошкин'],
  [[{key: 'name', value: ''}], ''],
])('with the moderations %j the name is "%s"', (moderations, name) => {
  expect(getName('Котов', moderations)).toBe(name)
})

test('only the badges of a known type are shown', () => {
  const verified = {type: 'verified', text: 'Паспорт проверен'}
  expect(getVisibleBadges([{type: 'top', text: 'Лучший'}, {text: 'Без типа'}, verified])).toEqual([verified])
})
