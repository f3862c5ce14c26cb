/*
 * Shows the monthly offer counts as a bar chart and, below it, the switch for receiving offers.
 * The bars come from the data and the month names from `getLastSixMonths`, and the two rows are
 * matched by position alone. The switch keeps no state here: its position comes in through the
 * props and a change goes out through `actionButtonHandler`.
 */
import type {KeProfileStatsOffersCount} from '@vandro/network/schema.generated'
import {NBSP} from '@vandro/utils'
import {useState} from 'react'
import {View} from 'react-native'
import {createStyleSheet, Switcher, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {BlockHeading} from './BlockHeading'
import {barHeight, getLastSixMonths} from './responseFigures'

/**
 * The non-breaking spaces keep short words such as "не" and "на" from being left alone at the end
 * of a line.
 */
const SWITCH_HINT = `Если пока не${NBSP}готовы брать заказы, отключите предложения. Предложения без${NBSP}ответа плохо влияют на${NBSP}вашу${NBSP}статистику`

interface Props {
  offersCount?: KeProfileStatsOffersCount | null
  isResponsesSwitcherChecked: boolean
  isResponsesSwitcherDisabled: boolean
  actionButtonHandler(isAskedOn: boolean): void
}

/** The offers of the last months, and the switch that stops them. The switch is there without the counts too. */
export function OffersCountAndSwitcherWidget({offersCount, ...props}: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <>
      {offersCount && (
        <>
          <BlockHeading title={offersCount.title} description={offersCount.description} />
          <OffersCountDiagram counts={offersCount.value} />
        </>
      )}
      <Switcher
        checked={props.isResponsesSwitcherChecked}
        disabled={props.isResponsesSwitcherDisabled}
        onChange={props.actionButtonHandler}
        variant="primary"
        label="Получать предложения"
        subtitle={SWITCH_HINT}
        labelPosition="start"
        labelStyle={styles.switchRow}
        fullWidth
      />
    </>
  )
}

function OffersCountDiagram({counts}: {counts: number[]}) {
  const styles = useStyleSheet(styleSheet)
  // The function is passed and not called, so it runs on mount only and the labels stay the same
  // over later renders.
  const [months] = useState(getLastSixMonths)
  // The bars are scaled against the largest count. An empty list gives -Infinity here, but then
  // there is no bar to use it.
  const largest = Math.max(...counts)
  // Highlights both the last bar and the month at the same index, so the rows agree only with as
  // many counts as months: six counts give 5, the sixth month.
  const last = counts.length - 1

  return (
    <View style={styles.diagram}>
      <View style={styles.bars}>
        {counts.map((count, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the place is the month.
          <Bar key={place} value={count} height={barHeight(count, largest)} isLast={place === last} />
        ))}
      </View>
      <View style={styles.axis}>
        {months.map((month, place) => (
          <Typography key={month} font="BodyS" color={place === last ? 'g500' : 'g400'} style={styles.month}>
            {month}
          </Typography>
        ))}
      </View>
    </View>
  )
}

/**
 * The height is in layout units and comes ready from `barHeight`, which gives 1 for a count of 0,
 * so a month without offers still has a thin line.
 */
function Bar({value, height, isLast}: {value: number; height: number; isLast: boolean}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.column}>
      <View style={styles.count}>
        <Typography font="BodyS" color={isLast ? 'g500' : 'g400'}>
          {value}
        </Typography>
      </View>
      <View testID="offers_bar" style={[styles.bar, isLast && styles.lastBar, {height}]} />
    </View>
  )
}

/**
 * Shared by the bars and the month names. Both rows also use `space-between`, and together this
 * keeps each name centred under its bar.
 */
const COLUMN_WIDTH = 44

/**
 * Of the diagram's 200, the axis takes at least 24 and the number above a bar at least 20, which
 * leaves 156 for the tallest bar. A change to one of these has to be matched in `barHeight`.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  switchRow: {marginBottom: spaces[3]},
  diagram: {height: 200, marginVertical: spaces[6]},
  bars: {flex: 1, flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between'},
  column: {width: COLUMN_WIDTH},
  count: {minHeight: 20, alignItems: 'center', justifyContent: 'center'},
  bar: {borderTopLeftRadius: radii.xs, borderTopRightRadius: radii.xs, backgroundColor: colors.g250},
  lastBar: {backgroundColor: colors.warning300},
  axis: {minHeight: 24, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
  month: {width: COLUMN_WIDTH, textAlign: 'center'},
}))
