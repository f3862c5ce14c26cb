declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    // notReady: each line moves to its feature together with the screen.
  }
}

export {}
