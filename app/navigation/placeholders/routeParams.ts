declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    // notReady: each line moves to its feature together with the screen.
    profileScreen: {actionParam?: string; scrollToGeo?: boolean}
    profileInfoScreen: {title: string; preopenedSectionCode?: string}
    SettingsScreen: {title?: string; code?: string; loadMethodName?: string}
    portfolioReviewImages: {orderId: string}
    specialtiesViewScreen: {redirectTo?: string}
    specialtiesEditorSpecialtyListScreen: {
      dataId: string
      dataType: 'specialty' | 'project'
      highlightId?: string
      redirectTo?: string
      openPriceModal?: boolean
    }
  }
}

export {}
