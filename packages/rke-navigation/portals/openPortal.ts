import {NAVIGATION} from '../NAVIGATION'
import {rkeNavigation} from '../rkeNavigation'
import type {PortalName} from '../routeParams'

/** Shows a portal's window, with the properties that its owner gives it. */
export const openPortal = (name: PortalName) => rkeNavigation.goTo(NAVIGATION.PortalHost, {name})
