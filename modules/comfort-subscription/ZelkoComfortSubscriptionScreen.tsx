import {useFocusEffect} from '@react-navigation/native'
import {NAVIGATION, rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useAtomValue} from 'jotai'
import {useCallback, useEffect} from 'react'
import {StyleSheet, View} from 'react-native'
import {
  profileIdAtom,
  refetchComfortSubscription,
  usePrepComfortSubscriptionData,
} from '~/entities/ke-profile-entity'
import {useOfferReload} from '~/entities/payment'
import {Loader} from '~/shared/ui/uikit'
import {ComfortSubscriptionActiveState} from './active/ComfortSubscriptionActiveState'
import {ComfortSubscriptionNotActiveState} from './offer/ComfortSubscriptionNotActiveState'
import {TariffChangeErrorModal, TariffChangeSuccessModal} from './sheets/ResultWindows'
import {useHandleSubscriptionNavbar} from './useHandleSubscriptionNavbar'

export const ZelkoComfortSubscriptionScreen = () => (useAtomValue(profileIdAtom) ? <Subscription /> : null)

/** The active subscription, or the offer of one. With neither, the screen leaves for the board. */
function Subscription() {
  const fromPage = useRkeRoute<'ZelkoComfortSubscription'>().params?.fromPage
  const {isActive, isLoading, isFetched, screenData, activeScreenData, refetch} =
    usePrepComfortSubscriptionData()
  const subscription = isActive ? activeScreenData : null
  const offer = isActive ? null : screenData

  useHandleSubscriptionNavbar({
    isActiveState: !!subscription,
    title: subscription?.title,
    status: subscription?.status,
    hintLink: (subscription ?? offer)?.hintLink,
  })
  useFocusEffect(useCallback(() => void refetch(), [refetch]))
  useOfferReload(refetchComfortSubscription)

  // After a failed load of the board's button the query counts as fetched while this screen's own request runs.
  const hasNothingToShow = isFetched && !isLoading && !subscription && !offer
  useEffect(() => {
    if (hasNothingToShow) rkeNavigation.goTo(NAVIGATION.OrdersList, {})
  }, [hasNothingToShow])

  if (isLoading)
    return (
      <View style={styles.loading}>
        <Loader size={32} color="g500" />
      </View>
    )
  return (
    <>
      {subscription && <ComfortSubscriptionActiveState subscription={subscription} fromPage={fromPage} />}
      {offer && <ComfortSubscriptionNotActiveState offer={offer} fromPage={fromPage} />}
      <TariffChangeSuccessModal />
      <TariffChangeErrorModal />
    </>
  )
}

const styles = StyleSheet.create({loading: {flex: 1, alignItems: 'center', justifyContent: 'center'}})
