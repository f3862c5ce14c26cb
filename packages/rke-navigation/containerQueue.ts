import type {NavigationContainerRef, ParamListBase} from '@react-navigation/native'

export type Container = NavigationContainerRef<ParamListBase>

/** The open routes of a navigator, with those of the navigators inside it. */
export interface RouteTree {
  key?: string
  index?: number
  routes: readonly {key?: string; name: string; params?: object; state?: RouteTree}[]
}

type Operation = (container: Container | null) => void

let container: Container | null = null
let waiting: Operation[] = []
let stopListening: (() => void) | undefined
const watchers = new Set<() => void>()
let isTurnPlanned = false

/** Binds the container, or with nothing unbinds it and drops what still waits. A bound container is kept. */
export function setTopLevelNavigator(next?: Container | null) {
  if (next) {
    if (!container) {
      container = next
      stopListening = next.addListener('state', () => {
        for (const tell of [...watchers]) tell()
      })
    }
    planTurn()
    return
  }
  stopListening?.()
  const dropped = waiting
  container = null
  waiting = []
  for (const operation of dropped) operation(null)
}

/** Acts once a container is bound, after all earlier calls and never inside this one. Nothing if it was dropped. */
export function withContainer<Result>(act: (container: Container) => Result) {
  return new Promise<Result | undefined>((resolve, reject) => {
    waiting.push(bound => {
      try {
        resolve(bound ? act(bound) : undefined)
      } catch (error) {
        reject(error)
      }
    })
    planTurn()
  })
}

/** One operation to a turn: a stack that a reset has just put in place takes no action before it is drawn. */
function planTurn() {
  if (isTurnPlanned || !container || waiting.length === 0) return
  isTurnPlanned = true
  setTimeout(() => {
    isTurnPlanned = false
    if (container) waiting.shift()?.(container)
    planTurn()
  }, 0)
}

/** All open routes at this moment; nothing until a container is bound. */
export const getRoutes = (): RouteTree | undefined => container?.getRootState()

/** Tells of each change of the open routes, until the function that it gives is called. */
export function watchRoutes(onChange: () => void) {
  watchers.add(onChange)
  return () => void watchers.delete(onChange)
}
