/*
 * Checks that the districts of the order board match the places by name and by latitude.
 */
import {DISTRICTS} from '../board/orders/districts'
import {cityAt, cityNamedBy, liesIn, placeNamed} from './places'

test('every order comes from the region of Moscow, from a district that a specialist can choose', () => {
  const region = placeNamed('Москва и область')
  // Collects the districts that do not fit, so that a failure shows which they are.
  expect(DISTRICTS.filter(({name}) => !liesIn(name, region))).toEqual([])
  expect(DISTRICTS.filter(district => cityAt(district) !== 'moscow')).toEqual([])
})

test('a town of the region lies outside its city', () => {
  const city = cityNamedBy('moscow')
  expect([liesIn('Сокольники', city), liesIn('Истра', city)]).toEqual([true, false])
})
