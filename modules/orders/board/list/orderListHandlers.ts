import type {PremiumSubsSource} from '@vandro/analytics/features/PremiumSubsSource'
import {getAppStore} from '@vandro/ke-common/store/getAppStore'
import {type FormDescriptor, setKeForm} from '@vandro/ke-common/store/shutters'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import type {DividerPressParams} from '../../items/divider/Divider'
import type {SnippetPressParams} from '../../snippet/SnippetPressParams'

// Where a press on a row leads. They never change, so no row is drawn again because of them.

export const openOrder = (params: SnippetPressParams) => rkeNavigation.goTo(NAVIGATION.OrderDetails, params)

export const openMap = (params: DividerPressParams) => rkeNavigation.goTo(NAVIGATION.OrdersMap, params)

export const openPremium = (specialtyIds: number[], fromPage: PremiumSubsSource) =>
  rkeNavigation.goTo(NAVIGATION.PremiumSubscriptions, {spec_ids: specialtyIds, from_page: fromPage})

export const openPremiumAgain = (fromPage: PremiumSubsSource) =>
  rkeNavigation.goTo(NAVIGATION.PremiumSubscriptions, {from_page: fromPage})

export const openSurveyForm = ({type, refId, onCloseCallback}: FormDescriptor) =>
  void getAppStore().then(store => store.dispatch(setKeForm({type, refId, onCloseCallback})))
