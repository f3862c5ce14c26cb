// biome-ignore-all lint/suspicious/noExplicitAny: see below.
// The clients' tests bring some of the app's code into this type check, but not the features that declare the routes.
// The app's own check holds that code to the real parameters.
import '@vandro/rke-navigation/routeParams'

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams extends Record<string, any> {}
  interface PortalPayloads extends Record<string, any> {}
}
