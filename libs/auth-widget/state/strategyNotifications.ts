import type {
  CaptchaInfo,
  Descriptors,
  EmailSuggestions,
  FailedResult,
  GoToStartOptions,
  SuccessResult,
} from '../types'
import type {Notifier} from './Notifier'

/** All that the engine tells. The widget's state and its analytics events follow from these. */
interface StrategyNotifications {
  startLoading: object
  stopLoading: object
  success: SuccessResult
  error: FailedResult
  fatal: FailedResult
  mtsIdError: FailedResult
  askForSupportForm: FailedResult
  goToStart: GoToStartOptions
  descriptorsChanged: Descriptors
  popupOpened: object
  setCaptchaInfo: CaptchaInfo
  setEmailSuggestions: EmailSuggestions
  setMtsIdPhoneNumber: {mtsIdPhoneNumber: string}
}

export type StrategyNotifier = Notifier<StrategyNotifications>
