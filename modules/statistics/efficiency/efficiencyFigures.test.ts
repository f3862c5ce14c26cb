/*
 * Pins down the arithmetic of the efficiency scale and the analytics report made from the same
 * diagram. The first table follows a value through the end of the scale, its place in per cent and
 * the filled share of the intervals; the other tests cover the category and the fields that may be
 * absent.
 */
import {
  calculatePercentages,
  calculateRangeBarChartRightLimit,
  convertEfficiencyDataToAnalitics,
  type EfficiencyDiagram,
  filledShare,
} from './efficiencyFigures'

// For 70 against 10 to 50 the end is 50 + max(0.75 * 10, 1.25 * 20) = 75, the value stands at 70 /
// 75 = 93.33%, and the high interval from 66.67% is 80% full. The row with both limits at 0 has
// intervals of no width, which must count as full and not divide by zero.
test.each([
  {value: 30, left: 20, right: 40, end: 55, places: [54.55, 36.36, 72.73], filled: [100, 50, 0]},
  {value: 70, left: 10, right: 50, end: 75, places: [93.33, 13.33, 66.67], filled: [100, 100, 80]},
  {value: 50, left: 10, right: 50, end: 57.5, places: [86.96, 17.39, 86.96], filled: [100, 100, 0]},
  {value: 5, left: 0, right: 0, end: 6.25, places: [80, 0, 0], filled: [100, 100, 80]},
  {value: -11, left: 20, right: 40, end: 55, places: [-20, 36.36, 72.73], filled: [0, 0, 0]},
])('the scale for $value against $left to $right', ({value, left, right, end, places, filled}) => {
  expect(calculateRangeBarChartRightLimit(value, 0, left, right)).toBe(end)

  const {
    valuePercentage,
    leftIntervalPercentage: low,
    mediumIntervalPercentage: medium,
    rightIntervalPercentage: high,
  } = calculatePercentages(value, 0, end, left, right)
  // `closeTo` checks two decimals by default, so the table can hold 54.55 for 30 / 55.
  const about = (numbers: number[]) => numbers.map(number => expect.closeTo(number))
  expect([valuePercentage, medium.leftPercentage, medium.rightPercentage]).toEqual(about(places))
  expect([low, medium, high].map(interval => filledShare(valuePercentage, interval))).toEqual(about(filled))
})

const RANGE = {type: 'RANGE', currentBidCount: 12, averageEfficiency: {leftLimit: 20, rightLimit: 40}}

test.each<[Partial<EfficiencyDiagram>, string]>([
  [{efficiencyValue: 0}, 'low'],
  [{efficiencyValue: 20}, 'medium'],
  [{efficiencyValue: 40}, 'medium'],
  [{efficiencyValue: 40.5}, 'high'],
  [{efficiencyValue: null}, 'none'],
  [{efficiencyValue: 30, averageEfficiency: null}, 'none'],
  [{efficiencyValue: 30, type: 'PROGRESS'}, 'none'],
])('%j is reported as %s', (diagram, category) => {
  expect(convertEfficiencyDataToAnalitics({...RANGE, ...diagram}).prep_efficiency_category).toBe(category)
})

test('a missing value and missing limits are left out of the report, and a value of 0 is not', () => {
  const empty = {type: 'RANGE', currentBidCount: null, efficiencyValue: null, averageEfficiency: null}
  // Strict equality also fails on a key that is present but undefined, so the optional fields have
  // to be absent altogether.
  expect(convertEfficiencyDataToAnalitics(empty)).toStrictEqual({
    prep_efficiency_category: 'none',
    prep_efficiency_zayavki: null,
  })
  expect(convertEfficiencyDataToAnalitics({...RANGE, efficiencyValue: 0})).toMatchObject({
    prep_efficiency_value: 0,
    prep_medium_efficiency_from: 20,
    prep_medium_efficiency_to: 40,
  })
})
