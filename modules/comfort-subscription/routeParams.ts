declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    ZelkoComfortSubscription: {fromPage?: string; targetTariffCode?: string; openPeriodModalOnStart?: boolean}
  }
}

export {}
