import {DISTRICTS} from '../board/orders/districts'
import {cityNamedBy, liesIn, placeNamed} from './places'

test('an order can come from no district that a specialist could not choose', () => {
  const region = placeNamed('Москва и область')
  expect(DISTRICTS.filter(({name}) => !liesIn(name, region))).toEqual([])
  expect([liesIn('Сокольники', cityNamedBy('moscow')), liesIn('Истра', cityNamedBy('moscow'))]).toEqual([
    true,
    false,
  ])
})
