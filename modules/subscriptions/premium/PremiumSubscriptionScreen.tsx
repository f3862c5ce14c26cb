/*
 * Shows one of five pages in the sale of premium access: a spinner, an error, the onboarding, the
 * statistics or the offer itself. useScreenLoad fetches the data for a duration and puts it into
 * the shared premium state, and each render picks the page from that state and from two marks in
 * the phone's store. Closing an intro page clears its mark in memory, so the next render moves on
 * to the page after it. The choice of specialities lives in the same shared state, so it is filled
 * from the answer here and emptied again when the screen goes.
 */
import {PremiumSubscriptionAnalytics} from '@vandro/analytics/features/PremiumSubscriptionAnalytics'
import {useConditionalEffectOnce, useMount, usePersistCallback} from '@vandro/hooks'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {cardStyleOn, openUrl, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useEffect, useLayoutEffect, useState} from 'react'
import {PaymentType} from '~/entities/payment'
import {TOKENS, useStatusBarStyle} from '~/shared/ui/uikit'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {ErrorPage, HeaderInfoButton} from '../pageParts'
import {useScreenLoad} from '../useScreenLoad'
import {PremiumOnboarding, PremiumStatistics} from './introPages'
import {PremiumSubscription} from './PremiumSubscription'
import {usePremiumSubscriptionScreenQuery} from './premium.generated'
import {usePremiumSubscriptionsState} from './premiumState'

const {colors} = TOKENS
/**
 * 7 × 24 × 60 × 60 seconds, so durations on this screen are counted in seconds.
 */
const WEEK_IN_SECONDS = 604_800

export function PremiumSubscriptionScreen() {
  const {spec_ids, from_page, duration: askedDuration} = useRkeRoute<'PremiumSubscriptions'>().params ?? {}
  const {screenData, setScreenData, setSelectedSpecIds, fromPage, setFromPage} =
    usePremiumSubscriptionsState()
  // The route's duration is only a starting value: later changes of the param don't reach this
  // state.
  const [duration, setDuration] = useState(askedDuration ?? WEEK_IN_SECONDS)
  const stats = screenData?.statsPageData
  const onboarding = useShownOnce('onboarding_shown', true)
  // The mark is the subscription's id, so the statistics come up again for another subscription.
  // Until the data has come the mark is undefined and nothing is due.
  const statistics = useShownOnce('premium_stats_shown', stats?.subscriptionId)
  useStatusBarStyle({barStyle: 'light-content'})

  useEffect(() => {
    if (from_page) setFromPage(from_page)
  }, [from_page, setFromPage])

  // The request closes over `duration`, and useScreenLoad calls the latest one. The ids may come
  // as numbers or strings, hence the map to String.
  const {reload} = useScreenLoad(
    PaymentType.PREMIUM_SUBSCRIPTION,
    () => usePremiumSubscriptionScreenQuery.fetcher({sourceSpecIds: spec_ids?.map(String), duration})(),
    ({me}) => setScreenData(me?.profile?.premiumSubscriptionScreen ?? null),
  )

  const suggestedIds =
    screenData?.availableSpecialities.filter(({selected}) => selected).map(({id}) => id) ?? []
  // Only the first answer with preselected specialities sets the choice, so a later reload doesn't
  // undo the user's ticks.
  useConditionalEffectOnce(() => setSelectedSpecIds(suggestedIds), suggestedIds.length > 0)

  // The shared state outlives this screen. Without this cleanup the next opening would start with
  // the old page instead of the spinner.
  useMount(() => () => {
    setSelectedSpecIds([])
    setScreenData(undefined)
  })

  const openInfoPage = usePersistCallback(() => {
    PremiumSubscriptionAnalytics.premiumInfoClick({from_page: fromPage})
    if (screenData?.infoLink)
      void openUrl(screenData.infoLink, screenData.infoTitle ?? undefined, false, undefined, undefined, true)
  })

  function choosePage() {
    // Undefined means no answer yet, while null means an answer without the screen, which counts
    // as an error. Data with only one of the two error texts is still shown as a normal page.
    if (screenData === undefined) return 'loading'
    if (!screenData || (screenData.errorTitle && screenData.errorDescription)) return 'error'
    if (onboarding.isDue) return 'onboarding'
    return statistics.isDue ? 'statistics' : 'subscription'
  }
  const page = choosePage()

  const navigation = useRkeNavigation()
  // A layout effect, so that the header and background change before the new page is painted.
  useLayoutEffect(() => {
    const isSelling = page === 'subscription'
    navigation.setOptions({
      title: page === 'onboarding' || page === 'statistics' ? '' : 'Премиум-доступ',
      headerRight: () => isSelling && <HeaderInfoButton color={colors.g450} onPress={openInfoPage} />,
      cardStyle: cardStyleOn(isSelling ? colors.g200 : colors.g100),
    })
  }, [navigation, page, openInfoPage])

  function closeStatistics() {
    // The figures' own duration and specialities, where present, become the choice on the offer
    // page.
    statistics.markShown()
    if (stats?.duration) setDuration(stats.duration)
    if (stats?.specIds?.length) setSelectedSpecIds(stats.specIds.map(String))
  }

  function chooseDuration(seconds: number) {
    // Both updates land in one render and the load starts in an effect after it, so the request
    // already carries the new duration.
    setDuration(seconds)
    reload()
  }

  if (page === 'loading') return <CustomActivityIndicator modal />
  if (page === 'error')
    return <ErrorPage title={screenData?.errorTitle} description={screenData?.errorDescription} />
  if (page === 'onboarding') return <PremiumOnboarding fromPage={fromPage} onClose={onboarding.markShown} />
  if (page === 'statistics' && stats)
    return <PremiumStatistics fromPage={fromPage} pageData={stats} onClose={closeStatistics} />
  return (
    <PremiumSubscription
      duration={duration}
      onChooseDuration={chooseDuration}
      reload={reload}
      openInfoPage={openInfoPage}
    />
  )
}

/** A page that is due until the phone's store holds this mark under this key. An unreadable store skips the page. */
function useShownOnce(key: string, mark?: true | number | null) {
  const [dueMark, setDueMark] = useState<typeof mark>()
  useEffect(() => {
    // With mark 17 and 12 in the store, dueMark becomes 17 and the page is due; with 17 in the
    // store it isn't.
    if (mark) StorageService.get(key).then(stored => setDueMark(stored === mark ? undefined : mark), noop)
  }, [key, mark])

  return {
    isDue: !!mark && dueMark === mark,
    markShown() {
      // Memory is cleared first, so the page closes even if the write fails; it is then due again
      // at the next opening.
      setDueMark(undefined)
      StorageService.set(key, mark).catch(noop)
    },
  }
}
