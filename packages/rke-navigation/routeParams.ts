import type {RouteName} from './NAVIGATION'

export interface WebViewParams {
  uri: string
  title?: string
  /** Whether the page is opened with the specialist's session. */
  needAuth?: boolean
  postData?: string
  onUnmount?: () => void
}

/**
 * What each route is opened with, by route name; a route that is not listed takes nothing. A feature lists its routes
 * in its own `routeParams.ts`: `declare module '@vandro/rke-navigation/routeParams' { interface RouteParams { … } }`.
 */
export interface RouteParams {
  WebViewScreen: WebViewParams
  portalHost: {name: PortalName}
}

/** The properties of each portal's window, by portal name. Features list theirs as they do their routes. */
// biome-ignore lint/suspicious/noEmptyInterface: it is filled by the features.
export interface PortalPayloads {}

export type PortalName = keyof PortalPayloads

/** For a route or a window that takes nothing. */
export type NoParams = {none?: never}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : NoParams

/** The parameters may be left out only where none of them is required. */
type NeedsParams<Name extends RouteName> = Partial<ParamsOf<Name>> extends ParamsOf<Name> ? false : true

export type ParamList = {
  [Name in RouteName]: NeedsParams<Name> extends true ? ParamsOf<Name> : ParamsOf<Name> | undefined
}

export type RouteArguments<Name extends RouteName> = Name extends unknown
  ? NeedsParams<Name> extends true
    ? [params: ParamsOf<Name>]
    : [params?: ParamsOf<Name>]
  : never

/** A route with its parameters. */
export type Destination = {
  [Name in RouteName]: NeedsParams<Name> extends true
    ? {name: Name; params: ParamsOf<Name>}
    : {name: Name; params?: ParamsOf<Name>}
}[RouteName]
