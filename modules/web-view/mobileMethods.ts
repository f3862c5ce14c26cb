declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getKeToken: {answer: {result?: string} | undefined}
  }
}

export {}
