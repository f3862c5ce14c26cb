declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    /** The app has gone to the background. */
    onAppInactive: object
  }
}

export {}
