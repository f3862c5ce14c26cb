import {usePersistCallback} from '@vandro/hooks'
import {NAVIGATION} from '../NAVIGATION'
import {rkeNavigation} from '../rkeNavigation'
import type {RouteParams} from '../routeParams'

/** Gives the function that opens a portal window. On equal keys the hook's parameters win over the call's. */
export function useNavigateToPortal(params: RouteParams['portalHost']) {
  return usePersistCallback((callParams: object = {}) =>
    rkeNavigation.goTo(NAVIGATION.PortalHost, {...callParams, ...params}),
  )
}
