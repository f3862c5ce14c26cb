declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    // notReady: each line moves to its feature together with the screen.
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
