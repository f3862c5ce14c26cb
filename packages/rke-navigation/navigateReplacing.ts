import type {RouteName} from './NAVIGATION'
import {rkeNavigation} from './rkeNavigation'
import type {Destination} from './routeParams'

/** Shows a route in place of all of one name. The routes are the navigator's own, with their keys, or their screens are mounted anew. */
export function navigateReplacing(route: Destination, routeName: RouteName, routes: Destination[]) {
  rkeNavigation.resetArray([...routes.filter(({name}) => name !== routeName), route])
}
