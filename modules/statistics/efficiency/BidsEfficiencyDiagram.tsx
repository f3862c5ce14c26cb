/*
 * Draws the main block of the bid efficiency screen: an optional title, the description, the chart
 * and, if the server sent one, a warning beneath. The chart itself decides between progress and
 * range; this code only frames it.
 */
import type {KeProfileStatsAlert} from '@vandro/network/schema.generated'
import {StyleSheet} from 'react-native'
import Svg, {Circle, Path} from 'react-native-svg'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {InfoBlock} from '~/shared/ui/uikit-rke'
import {StatsBlock} from '../frames'
import {BidsEfficiencyDiagramChart} from './BidsEfficiencyDiagramChart'
import type {EfficiencyDiagram} from './efficiencyFigures'

const WARNING_YELLOW = '#FFB800'

interface Props {
  diagram: EfficiencyDiagram
  alert?: KeProfileStatsAlert | null
}

export function BidsEfficiencyDiagram({diagram, alert}: Props) {
  // The title is turned into a boolean first, as an empty string would otherwise be rendered
  // itself, outside a text element.
  return (
    <StatsBlock testID="profile_stats_bids_efficiency_diagram_view">
      {!!diagram.title && (
        <Typography font="HeadingS" style={styles.title}>
          {diagram.title}
        </Typography>
      )}
      <Typography font="BodyMCompact" style={styles.description}>
        {diagram.description}
      </Typography>
      <BidsEfficiencyDiagramChart data={diagram} />
      {alert && <EfficiencyAlert {...alert} />}
    </StatsBlock>
  )
}

function EfficiencyAlert({title, description}: KeProfileStatsAlert) {
  // The triangle spans 3 to 21 across and 4 to 20 down. Its stroke of 4 adds 2 on each side and
  // rounds the corners, so the sign reaches from 1 to 23 and still fits the box of 24.
  const sign = (
    <Svg width={24} height={24} viewBox="0 0 24 24">
      <Path
        d="M12 4l9 16H3z"
        fill={WARNING_YELLOW}
        stroke={WARNING_YELLOW}
        strokeWidth={4}
        strokeLinejoin="round"
      />
      <Path d="M12 9v5" stroke="black" strokeWidth={2} strokeLinecap="round" />
      <Circle cx={12} cy={17.5} r={1.2} fill="black" />
    </Svg>
  )
  return (
    <InfoBlock
      title={title}
      description={description}
      iconComponent={sign}
      backgroundColor={TOKENS.colors.warning100}
      styles={styles.alert}
    />
  )
}

const styles = StyleSheet.create({
  title: {marginBottom: 4},
  description: {marginBottom: 12},
  alert: {marginTop: 16, marginHorizontal: 8},
})
