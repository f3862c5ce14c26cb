import {CommonActions, type NavigationAction, StackActions} from '@react-navigation/native'
import isEqual from 'lodash/isEqual'
import {type Container, type RouteTree, setTopLevelNavigator, withContainer} from './containerQueue'
import {NAVIGATION, type RouteName} from './NAVIGATION'
import type {Destination, PortalName, RouteArguments} from './routeParams'

/** These open anew even over a screen of the same name. */
const PUSH_ROUTES: ReadonlySet<RouteName> = new Set([
  NAVIGATION.OrderDetails,
  NAVIGATION.OrdersChat,
  NAVIGATION.OrderSupportChat,
  NAVIGATION.KeForms,
  NAVIGATION.SpecialtiesEditorSpecialtyList,
  NAVIGATION.OrderBidTemplateEdit,
  NAVIGATION.BidOrder,
  NAVIGATION.BidOrderForChat,
  NAVIGATION.SettingsScreen,
  NAVIGATION.PortalHost,
])

/** These become the only route of the app. */
const TOP_STACK_ROUTES: ReadonlySet<RouteName> = new Set([
  NAVIGATION.AuthorizedStack,
  NAVIGATION.AuthStack,
  NAVIGATION.SuspendedProfileStack,
])

let isProfileSuspended = () => false

/** Start-up tells how a suspended profile is known. It has a stack of its own, and no road leads from there into the app. */
export function setSuspensionCheck(check: () => boolean) {
  isProfileSuspended = check
}

function goTo<Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) {
  void withContainer(container => open(container, {name, params}))
}

type Screen = {name: RouteName; params?: object}

function open(container: Container, screen: Screen) {
  const {name, params} = screen
  if (PUSH_ROUTES.has(name)) push(container, screen)
  else if (TOP_STACK_ROUTES.has(name)) openStack(container, screen)
  else container.dispatch(CommonActions.navigate(name, params, {pop: true}))
}

function openStack(container: Container, screen: Screen) {
  const isShut = screen.name === NAVIGATION.AuthorizedStack && isProfileSuspended()
  const stack = isShut ? {name: NAVIGATION.SuspendedProfileStack} : screen
  // Opening it again would close what is open on it, such as the chat with support.
  const isThere =
    stack.name === NAVIGATION.SuspendedProfileStack && holds(container.getRootState(), [stack.name])
  if (!isThere) container.resetRoot({index: 0, routes: [stack]})
}

function push(container: Container, screen: Screen) {
  const {name, params} = screen
  const isPortal = name === NAVIGATION.PortalHost
  if (!isPortal) {
    if (isRepeatedTap(container, screen)) return
    // Windows on the root stack lie above the stack that the screen is pushed on, and would hide it.
    closePortals(
      container,
      portal => portal.target === container.getRootState()?.key || ENDED_BY_SCREENS.has(portal.name),
    )
  }
  container.dispatch(StackActions.push(name, params))
  if (!isPortal) lastPush = {screen, at: Date.now(), key: container.getCurrentRoute()?.key}
}

const REPEATED_TAP_MS = 1500

let lastPush: {screen: Screen; at: number; key?: string} | undefined

/**
 * On a slow phone a tap seems to do nothing and is repeated: the same screen would then open over itself.
 * After that screen was left, the same tap opens it again.
 */
const isRepeatedTap = (container: Container, screen: Screen) =>
  lastPush !== undefined &&
  Date.now() - lastPush.at < REPEATED_TAP_MS &&
  container.getCurrentRoute()?.key === lastPush.key &&
  isEqual(lastPush.screen, screen)

/** A server's form: one opened on the new screen would take over the window and the answers of the one beneath. */
const ENDED_BY_SCREENS = new Set<string | undefined>(['KeFormModal'])

interface Portal {
  name?: string
  key?: string
  /** The stack that it lies on. */
  target?: string
}

const portalsIn = (tree: RouteTree | undefined): Portal[] =>
  tree?.routes.flatMap(({name, key, params, state}) =>
    name === NAVIGATION.PortalHost ? {...params, key, target: tree.key} : portalsIn(state),
  ) ?? []

function closePortals(container: Container, isDoomed: (portal: Portal) => boolean) {
  for (const portal of portalsIn(container.getRootState()).filter(isDoomed))
    container.dispatch({...CommonActions.goBack(), source: portal.key, target: portal.target})
}

function dispatch(action: NavigationAction) {
  void withContainer(container => container.dispatch(action))
}

const setParams = (key: string, params: object) => dispatch({...CommonActions.setParams(params), source: key})

const getCurrentRoute = () => withContainer(container => container.getCurrentRoute())

const holds = (tree: RouteTree | undefined, names: readonly string[]): boolean =>
  !!tree?.routes.some(route => names.includes(route.name) || holds(route.state, names))

const keyOfStackWith = (tree: RouteTree | undefined, routeKey: string): string | undefined =>
  tree?.routes.some(({key}) => key === routeKey)
    ? tree.key
    : tree?.routes.map(({state}) => keyOfStackWith(state, routeKey)).find(Boolean)

/**
 * Called when work begins. What it gives leads on only from that screen, or from where it has led: a late answer must not
 * take the specialist out of what he has opened meanwhile.
 */
function fromHere() {
  let place: string | undefined
  const notePlace = (container: Container) => {
    place = container.getCurrentRoute()?.key
  }
  void withContainer(notePlace)

  const lead = (step: (container: Container) => void) =>
    void withContainer(container => {
      if (container.getCurrentRoute()?.key !== place) return
      step(container)
      notePlace(container)
    })

  return {
    /** Closes the screen. Beneath others too, or the specialist would come back to what is done. */
    back: () =>
      void withContainer(container => {
        const wasCurrent = container.getCurrentRoute()?.key === place
        const target = place && keyOfStackWith(container.getRootState(), place)
        if (target) container.dispatch({...CommonActions.goBack(), source: place, target})
        if (wasCurrent) notePlace(container)
      }),
    goTo: <Name extends RouteName>(name: Name, ...[params]: RouteArguments<Name>) =>
      lead(container => open(container, {name, params})),
    /** For an alert or a sheet that means nothing on another screen. */
    show: (display: () => void) => lead(display),
  }
}

export type FromHere = ReturnType<typeof fromHere>

/** Moves between screens from anywhere. Calls made before the navigation is drawn wait for it, in their order. */
export const rkeNavigation = {
  goTo,
  back: () => dispatch(CommonActions.goBack()),
  fromHere,
  /** Takes a portal's window away at once, wherever it lies: for a sheet that also ends the one beneath it. */
  closePortal: (name: PortalName) =>
    void withContainer(container => closePortals(container, portal => portal.name === name)),
  pop: (count = 1) => dispatch(StackActions.pop(count)),
  popToTop: () => dispatch(StackActions.popToTop()),
  resetArray(routes: Destination[], index?: number | null) {
    dispatch(CommonActions.reset({routes, index: index ?? routes.length - 1}))
  },
  pushArray(routes: Destination[]) {
    for (const route of routes) void withContainer(container => push(container, route))
  },
  setParams,
  setParamsByKey: setParams,
  getCurrentRoute,
  /** @unreached */
  getCurrentScreen: getCurrentRoute,
  /** In front, or beneath other screens. */
  isAnyOpen: (...names: RouteName[]) => withContainer(container => holds(container.getRootState(), names)),
  /** @unreached */
  getCurrentNavigationOptions: () => withContainer(container => container.getCurrentOptions()),
  setTopLevelNavigator,
}
