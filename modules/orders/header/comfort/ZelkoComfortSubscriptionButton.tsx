import {useFocusEffect} from '@react-navigation/native'
import {CommonAnalytics} from '@vandro/analytics/features'
import {useOnFirstRender} from '@vandro/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useCallback} from 'react'
import {PageSource} from '~/entities/ke-orders-entity'
import {usePrepComfortSubscriptionData} from '~/entities/ke-profile-entity'
import {ComfortEntryButton} from './ComfortEntryButton'

/** Leads to the comfort subscription. The server decides whether it is there and how it looks. */
export function ZelkoComfortSubscriptionButton() {
  const {entryButton, isActive, refetch} = usePrepComfortSubscriptionData()
  const widget = {
    widget_name: 'ZelkoComfortSubscriptionEntryPoint',
    widget_state: entryButton ? 'active' : 'inactive',
    screen_name: 'board',
  }

  useOnFirstRender(() => CommonAnalytics.Shown(widget))
  // The first focus comes with the mounting, and joins the request that is under way.
  useFocusEffect(useCallback(() => void refetch({cancelRefetch: false}), [refetch]))

  function open() {
    if (entryButton?.action !== 'OPEN_COMFORT_SUB_SCREEN') return
    CommonAnalytics.Interacted({...widget, interaction_type: 'click'})
    rkeNavigation.goTo(NAVIGATION.ZelkoComfortSubscription, {fromPage: PageSource.BOARD})
  }

  return entryButton ? <ComfortEntryButton look={entryButton} isActive={isActive} onPress={open} /> : null
}
