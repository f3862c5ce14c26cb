import type {KeProfileStatsEfficiencyDiagram} from '@vandro/network/schema.generated'

export type EfficiencyDiagram = KeProfileStatsEfficiencyDiagram

/** In per cent of the scale's length, from its left end. */
export interface Interval {
  leftPercentage: number
  rightPercentage: number
}

const HIGH_TO_LOW_WIDTH = 0.75
/** Leaves a fifth of the high interval free behind a value that is far above the average. */
const ROOM_FOR_VALUE = 1.25

/** Where the scale ends; `left` and `right` are the limits of the average efficiency. */
export function calculateRangeBarChartRightLimit(value: number, start: number, left: number, right: number) {
  const usualWidth = HIGH_TO_LOW_WIDTH * (left - start)
  return right + (value < right ? usualWidth : Math.max(usualWidth, ROOM_FOR_VALUE * (value - right)))
}

export function calculatePercentages(value: number, start: number, end: number, left: number, right: number) {
  const place = (point: number) => ((point - start) / (end - start)) * 100
  const between = (leftPercentage: number, rightPercentage: number): Interval => ({
    leftPercentage,
    rightPercentage,
  })
  return {
    valuePercentage: place(value),
    leftIntervalPercentage: between(0, place(left)),
    mediumIntervalPercentage: between(place(left), place(right)),
    rightIntervalPercentage: between(place(right), 100),
  }
}

/** How much of an interval lies below the value, in per cent of the interval. */
export function filledShare(valuePercentage: number, {leftPercentage, rightPercentage}: Interval) {
  if (valuePercentage < leftPercentage) return 0
  if (valuePercentage >= rightPercentage) return 100
  return ((valuePercentage - leftPercentage) / (rightPercentage - leftPercentage)) * 100
}

/** Both limits belong to the medium interval. */
export function rateAgainstAverage(value: number, left: number, right: number) {
  if (value < left) return 'low'
  return value <= right ? 'medium' : 'high'
}

/** What a diagram's scale shows; null for a diagram without one. */
export function rangeOf({type, efficiencyValue, averageEfficiency}: EfficiencyDiagram) {
  if (type !== 'RANGE' || typeof efficiencyValue !== 'number' || !averageEfficiency) return null
  return {value: efficiencyValue, left: averageEfficiency.leftLimit, right: averageEfficiency.rightLimit}
}

export function convertEfficiencyDataToAnalitics(diagram: EfficiencyDiagram) {
  const {currentBidCount, efficiencyValue, averageEfficiency} = diagram
  const range = rangeOf(diagram)
  return {
    prep_efficiency_category: range ? rateAgainstAverage(range.value, range.left, range.right) : 'none',
    prep_efficiency_zayavki: currentBidCount,
    ...(typeof efficiencyValue === 'number' && {prep_efficiency_value: efficiencyValue}),
    ...(averageEfficiency && {
      prep_medium_efficiency_from: averageEfficiency.leftLimit,
      prep_medium_efficiency_to: averageEfficiency.rightLimit,
    }),
  }
}

export type EfficiencyParams = ReturnType<typeof convertEfficiencyDataToAnalitics>
