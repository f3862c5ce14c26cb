declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    ordersMapScreen: {
      /** From a link: the JSON of the south-west and the north-east corner, each as [latitude, longitude]. */
      coordinates?: string
      /** The first area has twice the usual radius. */
      zoomToDoubleR?: boolean
    }
    orderCardMapScreen: {
      point: {latitude: number; longitude: number; accuracy: number | null}
      /** Where the map was opened from. The screen doesn't read it. */
      routeName: string
    }
  }
}

export {}
