/*
 * Draws the block on answering offers: a heading, a ring filled to the response rate, and a panel
 * with the average time when the data has one. The rate takes two paths: `prepareResponseRate`
 * turns it into the text inside the ring, and the raw number sets the length of the arc. The state
 * from the data picks the arc's colour.
 */
import type {
  KeProfileStatsAverageTime,
  KeProfileStatsResponseRate,
  KeProfileStatsResponsesBlock,
} from '@vandro/network/schema.generated'
import clamp from 'lodash/clamp'
import {View} from 'react-native'
import Svg, {Circle, G} from 'react-native-svg'
import {createStyleSheet, TOKENS, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Clock} from '~/shared/ui/uikit/icons'
import {BlockHeading} from './BlockHeading'
import {prepareResponseRate} from './responseFigures'

const {colors} = TOKENS

/**
 * The radius runs to the middle of the stroke, so the ring reaches 73 + 34 / 2 = 90 from its
 * centre. That is half of the 180 wide view box: a larger radius or stroke would be cut off at the
 * edges.
 */
const RING = {cx: 90, cy: 90, r: 73, strokeWidth: 34, fill: 'none'}
const RING_LENGTH = 2 * Math.PI * RING.r
/**
 * The size on screen. The view box of 180 is scaled down to it, so the stroke of 34 comes out at
 * about 32.
 */
const RING_SIZE = 170

/**
 * A missing or unknown state falls through to the error colour, the same as a bad one.
 */
function colorOf(state?: string | null) {
  if (state === 'GOOD') return colors.success500
  return state === 'MEDIUM' ? colors.warning500 : colors.error500
}

/** How many offers the specialist answers, and how soon. */
export function ResponsesRateAndAverageTimeWidget({responses}: {responses: KeProfileStatsResponsesBlock}) {
  return (
    <>
      <BlockHeading title={responses.title} description={responses.description} />
      <ResponsesRateDiagram data={responses.responseRate} />
      {responses.averageTime && <AverageTimeWidget data={responses.averageTime} />}
    </>
  )
}

function ResponsesRateDiagram({
  data: {value, state, title, description},
}: {
  data: KeProfileStatsResponseRate
}) {
  // A rate of null shows "-" in an empty ring, while a rate of 0 shows "0%" in the same empty
  // ring.
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.rate}>
      <DonutChart value={prepareResponseRate(value)} color={colorOf(state)} percentage={value ?? 0} />
      <View style={styles.rateTexts}>
        {!!title && (
          <Typography font="BodyLSemiBold" color="g500">
            {title}
          </Typography>
        )}
        <Typography font="BodyMCompact" color="g500">
          {description}
        </Typography>
      </View>
    </View>
  )
}

function DonutChart({value, color, percentage}: {value: string; color: string; percentage: number}) {
  const styles = useStyleSheet(styleSheet)
  // For 64.6 the arc is 458.67 * 0.646 = 296.3, and the dash offset below is the remaining 162.4.
  // The dash is as long as the whole circle, so shifting it back by that much leaves just the arc
  // visible. Clamping keeps the offset between 0 and the full length; the text is not clamped.
  const arc = (RING_LENGTH * clamp(percentage, 0, 100)) / 100
  return (
    <View testID="responses_rate_ring" style={styles.ring}>
      <Svg width={RING_SIZE} height={RING_SIZE} viewBox="0 0 180 180">
        {/* A circle's line begins at the right; the arc has to begin at the top. */}
        <G transform={`rotate(-90 ${RING.cx} ${RING.cy})`}>
          <Circle {...RING} stroke={colors.g250} />
          <Circle
            {...RING}
            stroke={color}
            strokeLinecap="butt"
            strokeDasharray={[RING_LENGTH, RING_LENGTH]}
            strokeDashoffset={RING_LENGTH - arc}
          />
        </G>
      </Svg>
      <Typography font="HeadingL" color="g500" style={styles.ringValue}>
        {value}
      </Typography>
    </View>
  )
}

function AverageTimeWidget({data: {value, title, description}}: {data: KeProfileStatsAverageTime}) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.time}>
      <View style={styles.timeRow}>
        <Typography font="HeadingM" color="g500">
          {value}
        </Typography>
        <Icon24Clock color={colors.g500} />
      </View>
      <Typography font="BodyMCompactSemiBold" color="g500">
        {title}
      </Typography>
      <Typography font="BodyMCompact" color="g500">
        {description}
      </Typography>
    </View>
  )
}

/**
 * The ring's value is positioned absolutely to lie over the drawing, and the centring set on
 * `ring` is what puts it in the middle.
 */
const styleSheet = createStyleSheet(({theme: {radii, spaces}}) => ({
  rate: {gap: 24, marginTop: spaces[6]},
  rateTexts: {gap: 4},
  ring: {alignItems: 'center', justifyContent: 'center'},
  ringValue: {position: 'absolute', transform: [{translateY: 4}]},
  time: {
    gap: 2,
    marginTop: spaces[6],
    padding: spaces[4],
    borderRadius: radii.l,
    backgroundColor: colors.g200,
  },
  timeRow: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
}))
