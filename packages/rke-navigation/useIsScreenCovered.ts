import {NavigationRouteContext} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {noop} from '@vandro/utils'
import {use, useEffect, useMemo, useSyncExternalStore} from 'react'
import {getRoutes, type RouteTree, watchRoutes} from './containerQueue'
import {NAVIGATION} from './NAVIGATION'

/** From the front to the back: at each level the current route, and beneath a portal's window what is seen around it. */
function keysInSight(tree: RouteTree | undefined): (string | undefined)[] {
  if (!tree) return []
  const upToCurrent = tree.routes.slice(0, (tree.index ?? tree.routes.length - 1) + 1)
  const lowest = upToCurrent.findLastIndex(({name}) => name !== NAVIGATION.PortalHost)
  return upToCurrent
    .slice(Math.max(lowest, 0))
    .reverse()
    .flatMap(route => [...keysInSight(route.state), route.key])
}

const keyInFront = () => keysInSight(getRoutes())[0]

/** Called when work begins. What it gives tells later whether another screen is in front; windows over one don't count. */
export function watchLeaving() {
  const key = keyInFront()
  return () => !keysInSight(getRoutes()).includes(key)
}

const holdsKey = (tree: RouteTree | undefined, key: string): boolean =>
  !!tree?.routes.some(route => route.key === key || holdsKey(route.state, key))

interface AboveScreens {
  subscribe(onChange: () => void): () => void
  isCovered(): boolean
}

const UNWATCHED: AboveScreens = {subscribe: () => noop, isCovered: () => false}

/** What is drawn above all screens now. */
const shownAbove = new Set<AboveScreens>()
const watchersOfShown = new Set<() => void>()

function showAbove(shown: AboveScreens) {
  function change(act: () => unknown) {
    act()
    for (const tell of [...watchersOfShown]) tell()
  }
  change(() => shownAbove.add(shown))
  return () => change(() => shownAbove.delete(shown))
}

function watchScreen(ownKey: string | undefined): AboveScreens {
  const key = ownKey ?? keyInFront()
  function isCovered() {
    const routes = getRoutes()
    return !!key && !!routes && holdsKey(routes, key) && !keysInSight(routes).includes(key)
  }
  return {subscribe: watchRoutes, isCovered}
}

/**
 * For what is drawn above all screens, while it is shown: whether a push, a link or anything else has opened another
 * screen over the one that it belongs to. That is the screen around the caller, and where there is none, as in a portal
 * or at the app's root, the one that was in front when it was first shown.
 */
export function useIsScreenCovered(isShown: boolean) {
  const ownKey = use(NavigationRouteContext)?.key
  const shown = useMemo(() => (isShown ? watchScreen(ownKey) : UNWATCHED), [isShown, ownKey])
  useEffect(() => (shown === UNWATCHED ? undefined : showAbove(shown)), [shown])
  return useSyncExternalStore(shown.subscribe, shown.isCovered)
}

function watchFront(onChange: () => void) {
  watchersOfShown.add(onChange)
  const unsubscribe = watchRoutes(onChange)
  return () => {
    watchersOfShown.delete(onChange)
    unsubscribe()
  }
}

/** Whether nothing lies over the screen around the caller: neither another one, nor what is drawn above all screens. */
export function useIsScreenInFront() {
  const key = use(NavigationRouteContext)?.key
  return useSyncExternalStore(watchFront, () => {
    const isCurrent = !key || !getRoutes() || keyInFront() === key
    return isCurrent && [...shownAbove].every(({isCovered}) => isCovered())
  })
}

/**
 * For what isn't worth a return, and for messages at the app's root: were one to wait unseen, the next of its kind would
 * not be shown on the new screen.
 */
export function useCloseWhenCovered(isShown: boolean, close: () => void) {
  const isCovered = useIsScreenCovered(isShown)
  const end = usePersistCallback(close)
  useEffect(() => {
    if (isCovered) end()
  }, [isCovered, end])
}
