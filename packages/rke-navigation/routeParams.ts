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
 * What each route is opened with, by route name. A feature adds its routes beside its screen:
 * `declare module '@vandro/rke-navigation/routeParams' { interface RouteParams { … } }`.
 */
export interface RouteParams {
  WebViewScreen: WebViewParams
  portalHost: {name: string} & Record<string, unknown>
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : object

export type ParamList = {[Name in RouteName]: ParamsOf<Name> | undefined}
