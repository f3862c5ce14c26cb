/*
 * Draws bid efficiency in one of two forms, chosen by the diagram's type: a row of segments that
 * counts bids, or a scale with the average interval marked on it. For the scale, helpers turn the
 * raw figures into percentages of the bar's width, and three interval blocks, the value's label
 * and the two limit labels are all placed by them. Missing figures are dealt with before drawing,
 * so the inner components get plain numbers.
 */
import clamp from 'lodash/clamp'
import times from 'lodash/times'
import {memo} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {
  calculatePercentages,
  calculateRangeBarChartRightLimit,
  type EfficiencyDiagram,
  filledShare,
  type Interval,
  rangeOf,
  rateAgainstAverage,
} from './efficiencyFigures'

const {colors, oldFonts} = TOKENS

/**
 * Used when the server names no count: 4 bids sent then read as 4 out of 10.
 */
const PROGRESS_BAR_REFERENCE_BID_COUNT_DEFAULT = 10
// Between these the value's label stays inside the chart.
const SLIDER_MIN_PERCENTAGE = 6
const SLIDER_MAX_PERCENTAGE = 94
/**
 * Aligns the text inside its box by how the value compares with the average, so a low value leans
 * left and a high one right.
 */
const LABEL_ALIGNMENT = {low: 'left', medium: 'center', high: 'right'} as const

/**
 * Russian format with at most one decimal: 12.34 becomes "12,3%" and 20 stays "20%".
 */
const percentText = (value: number) => `${value.toLocaleString('ru-RU', {maximumFractionDigits: 1})}%`

interface Props {
  data: EfficiencyDiagram
  /** On the overview's card. */
  widgetMode?: boolean
}

/** The bids sent so far while they are too few to judge by, and then the efficiency against the average. */
export function BidsEfficiencyDiagramChart({data, widgetMode}: Props) {
  if (data.type === 'PROGRESS') {
    const sent = data.currentBidCount ?? 0
    const needed = data.referenceBidCount ?? PROGRESS_BAR_REFERENCE_BID_COUNT_DEFAULT
    return (
      <>
        {!widgetMode && (
          <Typography font="HeadingXS" style={styles.progressHeading}>
            {`Вы отправили ${sent} из ${needed} откликов`}
          </Typography>
        )}
        <ProgressBarChart currentBidCount={sent} referenceBidCount={needed} widgetMode={widgetMode} />
      </>
    )
  }
  // Without a usable range nothing is drawn, so the block keeps its texts and has no empty bar.
  const range = rangeOf(data)
  return (
    range && (
      <RangeBarChart value={range.value} averageLeftLimit={range.left} averageRightLimit={range.right} />
    )
  )
}

interface ProgressProps {
  currentBidCount: number
  referenceBidCount: number
  widgetMode?: boolean
}

/**
 * Segments with a place below the number sent are coloured: 4 of 10 fills places 0 to 3. More bids
 * than needed fill the row and add no segment, as the reference alone sets their number.
 */
const ProgressBarChart = memo(({currentBidCount, referenceBidCount, widgetMode}: ProgressProps) => (
  <View
    testID="efficiency_progress"
    style={[styles.bar, styles.progress, widgetMode && styles.progressOnCard]}
  >
    {times(referenceBidCount, place => (
      <View key={place} style={[styles.piece, styles.segment, place < currentBidCount && styles.sent]} />
    ))}
  </View>
))

interface RangeProps {
  value: number
  averageLeftLimit: number
  averageRightLimit: number
}

function RangeBarChart({value, averageLeftLimit: left, averageRightLimit: right}: RangeProps) {
  // The scale starts at 0, and its end is worked out from the value and both limits.
  const end = calculateRangeBarChartRightLimit(value, 0, left, right)
  // A scale of no length cannot be divided into percentages, so value and limits all at zero give
  // one plain grey bar without labels.
  if (end <= 0) {
    return (
      <View style={[styles.range, styles.emptyRange]}>
        <View testID="efficiency_range" style={[styles.piece, styles.bar]} />
      </View>
    )
  }

  const places = calculatePercentages(value, 0, end, left, right)
  const {valuePercentage, mediumIntervalPercentage: medium} = places
  // Moves only the label, not the filling: a value at 0% has its label at 6%, where the edge does
  // not cut it off.
  const labelPlace = clamp(valuePercentage, SLIDER_MIN_PERCENTAGE, SLIDER_MAX_PERCENTAGE)
  const textAlign = LABEL_ALIGNMENT[rateAgainstAverage(value, left, right)]

  // The labels ignore the system's font scaling, because their boxes are shifted by fixed offsets
  // and sit in rows of fixed height.
  return (
    <View style={styles.range}>
      <View style={styles.valueRow}>
        <Text
          maxFontSizeMultiplier={1}
          style={[styles.label, styles.value, {left: `${labelPlace}%`, textAlign}]}
        >
          {percentText(value)}
        </Text>
      </View>
      <View testID="efficiency_range" style={styles.bar}>
        <RangeBarIntervalBlock
          {...places.leftIntervalPercentage}
          valuePercentage={valuePercentage}
          selectedColor={colors.warning300}
        />
        <RangeBarIntervalBlock
          {...medium}
          valuePercentage={valuePercentage}
          selectedColor={colors.warning500}
        />
        <RangeBarIntervalBlock
          {...places.rightIntervalPercentage}
          valuePercentage={valuePercentage}
          selectedColor={colors.warning500}
        />
      </View>
      <View style={styles.limitsRow}>
        <Text
          maxFontSizeMultiplier={1}
          style={[styles.label, styles.limit, {left: `${medium.leftPercentage}%`}]}
        >
          {percentText(left)}
        </Text>
        <Text
          maxFontSizeMultiplier={1}
          style={[styles.label, styles.limit, {left: `${medium.rightPercentage}%`}]}
        >
          {percentText(right)}
        </Text>
      </View>
    </View>
  )
}

interface BlockProps extends Interval {
  valuePercentage: number
  selectedColor: string
}

/**
 * The inner view's width is relative to the interval and not to the whole bar, so filledShare has
 * to give a share of this interval: 50 colours half of the piece. The rest shows the grey of the
 * outer view.
 */
const RangeBarIntervalBlock = memo(({valuePercentage, selectedColor, ...interval}: BlockProps) => {
  // Limits in the wrong order would give a negative width; such an interval shrinks to nothing
  // instead.
  const width = Math.max(0, interval.rightPercentage - interval.leftPercentage)
  const filled = filledShare(valuePercentage, interval)
  return (
    <View style={[styles.piece, {width: `${width}%`}]}>
      <View style={[styles.piece, {width: `${filled}%`, backgroundColor: selectedColor}]} />
    </View>
  )
})

const BAR_HEIGHT = 24

/**
 * A label is placed by its left edge, so the value's margin of -20, half the minimum width of 40,
 * centres the box on its point. Change the two together.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    gap: 2,
    height: BAR_HEIGHT,
    marginVertical: 4,
    borderRadius: 8,
    overflow: 'hidden',
  },
  piece: {height: BAR_HEIGHT, borderRadius: 2, backgroundColor: colors.g250},
  progressHeading: {marginTop: 12, marginBottom: 8},
  progress: {marginBottom: 8},
  progressOnCard: {marginBottom: 20},
  segment: {flex: 1},
  sent: {backgroundColor: colors.blue300},
  range: {minHeight: 72, marginTop: 4, marginBottom: 8},
  emptyRange: {justifyContent: 'center'},
  valueRow: {height: 20},
  limitsRow: {height: 16},
  // A number with a fraction is wider, and must not wrap.
  label: {position: 'absolute', minWidth: 40},
  value: {...oldFonts.m.BodyMSemiBold, marginLeft: -20, color: colors.warning500},
  limit: {...oldFonts.m.BodyMCompactSemiBold, marginLeft: -15, color: colors.g300},
})
