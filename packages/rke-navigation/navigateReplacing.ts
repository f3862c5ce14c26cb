import type {RouteName} from './NAVIGATION'
import {rkeNavigation} from './rkeNavigation'
import type {Destination} from './routeParams'

/**
 * Shows a route in place of all that are called `routeName`. `routes` are those now open, as the navigator gives them:
 * without their keys their screens would be mounted anew.
 */
export function navigateReplacing(route: Destination, routeName: RouteName, routes: Destination[]) {
  rkeNavigation.resetArray([...routes.filter(({name}) => name !== routeName), route])
}
