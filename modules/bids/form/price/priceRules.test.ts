/*
 * Pins the price rules as two tables: which prices may be sent, and how a price reads per the
 * other unit.
 */
import {bidValidate, getMeasureScaledBid, otherUnitOf} from './priceRules'

// A range with both bounds is checked for order even where no bid is required, so 500 to 400
// fails. A bound of 0 counts as absent, so 500 to 0 passes on its lower bound alone.
test.each([
  [{isRange: false}, true],
  [{isRange: false, bidRequired: true, priceFrom: 0}, false],
  [{isRange: false, bidRequired: true, priceFrom: 1}, true],
  [{isRange: true}, true],
  [{isRange: true, priceFrom: 500, priceTo: 400}, false],
  [{isRange: true, bidRequired: true}, false],
  [{isRange: true, bidRequired: true, priceFrom: 500, priceTo: 0}, true],
  [{isRange: true, bidRequired: true, priceTo: 400}, true],
  [{isRange: true, bidRequired: true, priceFrom: 400, priceTo: 400}, true],
])('the price %j may be sent: %s', (price, isValid) => {
  expect(bidValidate(price)).toBe(isValid)
})

const service = {id: 1, name: 'усл.'}
const hour = {id: 2, name: 'час', price_multiplier: 0.5}
const metre = {id: 3, name: 'м', price_multiplier: 0.1}

// 1 × 0.1 rounds to 0 and is raised to 1; 301 × 0.5 is 150.5 and rounds to 151. Three units, or
// two without the id 1, give no line.
test.each([
  [[service, hour], {isExactRange: true, exactRangeBid: 1500}, '750 за час'],
  [[service, metre], {isExactRange: true, exactRangeBid: 1}, '1 за м'],
  [[service, hour], {isExactRange: true, fromRangeBid: 100}, ''],
  [[service, hour], {isExactRange: false, fromRangeBid: 100, toRangeBid: 301}, 'от 50 до 151 за час'],
  [[service, hour], {isExactRange: false, toRangeBid: 300}, 'до 150 за час'],
  [[service, hour, metre], {isExactRange: true, exactRangeBid: 1500}, ''],
  [[hour, metre], {isExactRange: true, exactRangeBid: 1500}, ''],
])('with the first of the units %j chosen, %j reads "%s"', (units, price, line) => {
  expect(getMeasureScaledBid({...price, edizm: otherUnitOf(units, units[0]?.id)})).toBe(line)
})
