declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getDeepLink: {data: {hash: string}; answer: {deeplink?: string; originalUrl?: string} | undefined}
  }
}

export {}
