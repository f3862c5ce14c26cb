declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    OrdersBoard: {
      /** Where the link that has opened the board came from, and in what kind of message. */
      fromPage?: string
      msgType?: string
      /** A story to open. */
      storyId?: string
      /** Opens the working hours of the standard tariff. */
      openTimeslotsModal?: boolean
    }
  }
}

export {}
