/**
 * Merges the parameters of the auth routes into the navigation package's own types.
 */
declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    authStack: {shouldLogoutOnMount?: boolean}
    onboarding: {shouldLogoutOnMount: boolean}
  }
}

/**
 * Makes this a module. In a plain script the block above would declare the package's module
 * instead of extending it.
 */
export {}
