declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    /** The screen sets its title itself, step by step. */
    ProfileSuspendAndDeleteFlowScreen: {title?: string}
  }
}

export {}
