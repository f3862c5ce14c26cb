declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    /** The server's verdict on a game, in its own words. */
    Game25Results: {
      title?: string
      headerText?: string
      result?: string
      bestResult?: string
      goToRatingButtonText?: string
      playAgainButtonText?: string
    }
  }
}

export {}
