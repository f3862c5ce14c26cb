interface BalanceParams {
  /** "discountPackagesDeeplink" opens the sheet of the discount packages. */
  fromPage?: string
  /** What the specialist is short of. */
  amount?: number
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    balance: BalanceParams
    fillUpBalanceScreen: BalanceParams
    /** The screen sets it for its header. */
    balanceWebViewScreen: {title?: string}
  }
}

export {}
