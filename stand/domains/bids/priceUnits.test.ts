/*
 * Checks which units a bid may be priced in and which comes first, for orders with one price and
 * with two.
 */
import type {Order} from '../board/order'
import {priceUnitsOf} from './priceUnits'

const orderFor = (unit: string, second?: readonly [amount: number, unit: string]) =>
  ({
    price: {amount: 2000, unit},
    secondPrice: second && {amount: second[0], unit: second[1]},
  }) as Order

test.each([
  ['₽/час', undefined, ['час', 'усл.']],
  ['₽ в неделю', undefined, ['неделю', 'усл.']],
  ['₽', undefined, ['усл.', 'час']],
  ['₽/час', [3000, '₽ за 90 минут'], ['час', '90 мин ×1.5']],
  ['₽', [200, '₽/м²'], ['усл.', 'м² ×0.1']],
] as const)('a bid for "%s" beside %j is priced per %j', (unit, second, names) => {
  const units = priceUnitsOf(orderFor(unit, second))
  // Only the whole work, id 1, shows its multiplier: 3000 beside 2000 gives ×1.5.
  expect(
    units.map(
      ({id, name, price_multiplier}) => name + (id === 1 && price_multiplier ? ` ×${price_multiplier}` : ''),
    ),
  ).toEqual(names)
  // A bare ₽ without a second price has no selected unit, so the first one counts.
  expect((units.find(({selected}) => selected) ?? units[0])?.name).toBe(names[0])
})
