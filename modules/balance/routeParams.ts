declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    balance: {fromPage?: string}
  }
}

export {}
