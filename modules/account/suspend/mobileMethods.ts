import type {Answers, StepDescription} from './stepDescription'

declare module '@vandro/network/mobileApi/mobileContract' {
  interface MobileMethods {
    getSuspensionAndDeleteInfo: {data: Answers; answer: StepDescription | undefined}
    /** Sends the code that confirms a deletion by SMS. */
    requestDeleteProfile: {answer: {message?: string} | undefined}
    deleteProfile: {
      data: {pin?: string; reason?: string}
      answer: {result?: 'ok' | 'error'; message?: string} | undefined
    }
  }
}
