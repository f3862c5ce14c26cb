/*
 * Renders the card that leads from the active subscription to the tariff sheet, and mounts the
 * portals that are then opened by route name. A tap on the card opens the list of tariffs, while
 * route params can open the period sheet directly. The second path waits until the grid has both a
 * prechosen tariff and a period list, and hands the sheet a callback that clears the params.
 */
import {openPortal, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useCallback, useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import type {ComfortActiveScreen} from '~/entities/ke-profile-entity'
import {Typography} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {CardButton} from '../active/Card'
import {activeScreenEvents} from '../comfortAnalytics'
import {getPrechosenTariff, getVariants} from '../tariffs/tariffRules'
import {TARIFF_CHANGE_ROUTE, TariffSelectPortal} from './TariffChangeModal'
import {
  PeriodSelectFromDeeplinkPortal,
  TARIFF_CHANGE_PERIOD_FROM_DEEPLINK_SELECT_ROUTE,
} from './TariffChangePeriodSelectModal'

interface Props {
  subscription: ComfortActiveScreen
}

export function TariffChangeEntryPoint({subscription}: Props) {
  function open() {
    activeScreenEvents.interacted('TariffChangeBlock')
    openPortal(TARIFF_CHANGE_ROUTE)
  }

  return (
    <>
      <CardButton testID="comfort_tariff_change" onPress={open}>
        <View style={styles.texts}>
          <Typography font="HeadingXS">{subscription.tariffBlock?.title}</Typography>
          <Typography font="BodyS" color="g450">
            {subscription.tariffBlock?.description}
          </Typography>
        </View>
        <Icon24ChevronRight />
      </CardButton>
      <TariffSelectPortal grid={subscription} />
      <PeriodSheetOfLink subscription={subscription} />
    </>
  )
}

/** A link may ask for the period sheet of one tariff, past the list of tariffs. */
function PeriodSheetOfLink({subscription}: Props) {
  const navigation = useRkeNavigation()
  const {openPeriodModalOnStart, targetTariffCode} = useRkeRoute<'ZelkoComfortSubscription'>().params ?? {}
  const current = getPrechosenTariff(subscription.tariffList)
  const canOpen = !!current && !!subscription.periodList

  // The flags, not the grid, are the dependencies: data that comes after the params still opens
  // the sheet, but a refetch that leaves both flags as they were does not open it again.
  useEffect(() => {
    if (openPeriodModalOnStart && canOpen) openPortal(TARIFF_CHANGE_PERIOD_FROM_DEEPLINK_SELECT_ROUTE)
  }, [openPeriodModalOnStart, canOpen])

  // Once the flag is cleared, a later link that sets it changes the effect's dependency and can
  // open the sheet anew.
  const clearParams = useCallback(
    () => navigation.setParams({openPeriodModalOnStart: undefined, targetTariffCode: undefined}),
    [navigation],
  )

  // Past this line there is a current variant to fall back on. A known target code gives the first
  // variant of that tariff; an absent or unknown one matches nothing, and the sheet starts from
  // the current variant.
  if (!canOpen) return null
  return (
    <PeriodSelectFromDeeplinkPortal
      grid={subscription}
      activeTariff={current}
      selectedTariffWithoutPeriod={getVariants(subscription.tariffList, targetTariffCode)[0] ?? current}
      onClearDeeplinkRouteParams={clearParams}
    />
  )
}

const styles = StyleSheet.create({texts: {flex: 1}})
