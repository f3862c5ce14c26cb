declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    /** `events` is the JSON text of the list. */
    logAnalytics: {data: {events: string}}
  }
}

export {}
