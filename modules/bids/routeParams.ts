declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    orderBidTemplatesScreen: {orderId?: string; initialTemplateId?: string}
  }
}

export {}
