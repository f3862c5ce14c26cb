declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    /** The stand configuration that a link offers. */
    standSettingsScreen: Partial<Record<string, string>>
  }
}

export {}
