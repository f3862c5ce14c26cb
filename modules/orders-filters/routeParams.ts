/**
 * Types the filter screen's optional flag for the map.
 */
declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    ordersFilterScreen: {fromMap?: boolean}
  }
}

/**
 * Makes this a module, so the declaration above extends the existing types.
 */
export {}
