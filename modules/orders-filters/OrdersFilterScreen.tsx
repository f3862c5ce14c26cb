/*
 * Hosts the filter form and makes sure that the list of filters gets loaded. If the atom holds no
 * list, an effect requests it, and the form fills in once the atom changes. The route's flag
 * decides whether the map's or the board's filters are edited.
 */
import {useIsMounted} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {NAVIGATION, rkeNavigation, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {IS_IOS} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {BoardType, loadOrdersFilter, ordersFilterParamsAtom} from '~/entities/ke-orders-entity'
import {useTheme} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke'
import {SnippetsFilter} from './screen/SnippetsFilter'

/**
 * Needs nothing from the component, so it stands outside and stays the same function at every
 * render.
 */
const openGeography = () => rkeNavigation.goTo(NAVIGATION.Profile, {scrollToGeo: true})

/** All filters of the board or of the map. */
export function OrdersFilterScreen() {
  const {params} = useRkeRoute<'ordersFilterScreen'>()
  const {colors, spaces} = useTheme()
  const goBack = useGoBackIfCurrent()
  const isListMissing = !useAtomValue(ordersFilterParamsAtom)

  const dispatch = useAppDispatch()
  const isMounted = useIsMounted()
  useEffect(() => {
    // When the list arrives the flag turns false and the effect runs once more, only to stop here.
    if (!isListMissing) return
    void loadOrdersFilter({
      isInitial: true,
      skipFiltersWithDefaultValues: true,
      // Whoever has left the screen gets no alert about a list they no longer wait for.
      onError: (retry, error) => isMounted() && dispatch(showReloadAlert(error, retry)),
    })
  }, [isListMissing, isMounted, dispatch])

  return (
    <ScreenRoot style={{backgroundColor: colors.g100}}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={IS_IOS ? spaces[2] : 0}>
        <SnippetsFilter
          boardType={params?.fromMap ? BoardType.MAP : BoardType.NEW}
          navigateBack={goBack}
          onNavigateToGeoWidgetPress={openGeography}
        />
      </KeyboardAvoidingView>
    </ScreenRoot>
  )
}
