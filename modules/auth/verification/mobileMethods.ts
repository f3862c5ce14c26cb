/**
 * Describes the data that start the check, and adds its three requests to MobileMethods, so that
 * their answers are typed by method name.
 */
export interface SumSubData {
  accessToken: string
  locale: string
  isTestEnv: boolean
  apiUrl?: string
}

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    isVerificationAvailable: {answer: {isVerificationAvailable: boolean} | undefined}
    getSumSubSdk: {answer: SumSubData | undefined}
    getSumSubAccessToken: {answer: {accessToken: string}}
  }
}
