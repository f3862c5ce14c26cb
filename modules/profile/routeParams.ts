declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    profileScreen: {
      /** Opens one of the head's sheets. */
      actionParam?: string
      scrollToGeo?: boolean
      /** The profile has just been restored from its suspension. */
      shouldRefetchProfileMount?: boolean
    }
  }
}

export {}
