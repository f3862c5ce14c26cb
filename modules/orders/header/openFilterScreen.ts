/*
 * Opens the orders filter with `fromMap` false; both board headers share it.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'

export const openFilterScreen = () => rkeNavigation.goTo(NAVIGATION.OrdersFilter, {fromMap: false})
