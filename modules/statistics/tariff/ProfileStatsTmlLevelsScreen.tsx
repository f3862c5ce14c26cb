/*
 * Shows the levels of the tariff: the big gauge and under it a row for each level, the active one
 * standing out. The profile's id comes from an atom and feeds the query, whose answer decides
 * between a spinner, a failure with a reload, and the page. The showing is reported when there is
 * a tariff to show, not when the screen opens.
 */
import type {KeProfileStatsTmlLevel} from '@vandro/network/schema.generated'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {View} from 'react-native'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {LoadFailure} from '~/shared/errors'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {StatsBlock, StatsPage} from '../frames'
import {ProfileStatsAnalytics} from '../statisticsAnalytics'
import {BigTariffGauge} from './TariffGauge'
import {useKeProfileStatsTmlLevelsQuery} from './tariff.generated'

export function ProfileStatsTmlLevelsScreen() {
  const prepId = useAtomValue(profileIdAtom)
  const {data, isPending, isError, refetch} = useKeProfileStatsTmlLevelsQuery({prepId})
  const tariff = data?.keProfileStatsTmlLevels

  // It stands above the early returns because hooks must run in the same order on every render. A
  // new tariff object from a later answer reports again.
  useEffect(() => {
    if (tariff) ProfileStatsAnalytics.ProfileStatsLevelsShow()
  }, [tariff])

  if (isPending) return <CustomActivityIndicator />
  // The tariff is tested before the error, so levels that are already there stay on the screen
  // when a later request fails. An answer without a tariff and without an error draws nothing.
  if (!tariff) return isError && <LoadFailure reload={() => void refetch()} />
  // The number of a level is also its key, so it has to be unique within the answer.
  return (
    <StatsPage testID="profile_stats_tml_level_scrollview">
      <StatsBlock>
        <BigTariffGauge diagram={tariff.diagram} />
        {tariff.levels.map(level => (
          <LevelRow key={level.level} {...level} />
        ))}
      </StatsBlock>
    </StatsPage>
  )
}

/**
 * An inactive row is faded as a whole, circle and texts alike; the active one keeps full opacity
 * and gets the other circle colour.
 */
function LevelRow({level, title, description, active}: KeProfileStatsTmlLevel) {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID="tml_level" style={[styles.row, !active && styles.faded]}>
      <View style={[styles.circle, active && styles.activeCircle]}>
        <Typography font="BodyMSemiBold">{level}</Typography>
      </View>
      <View style={styles.texts}>
        <Typography font="BodyMSemiBold">{title}</Typography>
        <Typography font="BodyMCompact">{description}</Typography>
      </View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  row: {flexDirection: 'row', gap: spaces[3], marginBottom: 24},
  faded: {opacity: 0.6},
  circle: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 32,
    backgroundColor: colors.g280,
  },
  activeCircle: {backgroundColor: colors.warning300},
  texts: {flex: 1, gap: spaces[1]},
}))
