/*
 * Connects the history screen to navigation: route parameters go in as props, and the title comes
 * back as an option that builds the navigation bar.
 */
import {
  BaseNavigationBarFactory,
  NAVIGATION_BAR_THEME,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useCallback} from 'react'
import {OffersHistoryScreen} from './OffersHistoryScreen'

/** A parameter that has been used is cleared, so that the same link can set it again. */
export function OffersHistoryScreenWrapper() {
  const navigation = useRkeNavigation()
  const {params} = useRkeRoute<'OffersHistoryScreen'>()
  // Kept the same between renders, because the title effect of the screen depends on it and would
  // otherwise set the options after each render.
  const setTitle = useCallback(
    (title: string) =>
      navigation.setOptions({
        header: BaseNavigationBarFactory({
          title,
          shadowEnabled: false,
          theme: NAVIGATION_BAR_THEME.LIGHT_GREY,
        }),
      }),
    [navigation],
  )
  return (
    <OffersHistoryScreen
      setTitle={setTitle}
      offerModalParams={params?.offerModalParams}
      onCloseOfferModal={() => navigation.setParams({offerModalParams: undefined})}
      cardStatus={params?.card_status}
      onClearCardStatus={() => navigation.setParams({card_status: undefined})}
    />
  )
}
