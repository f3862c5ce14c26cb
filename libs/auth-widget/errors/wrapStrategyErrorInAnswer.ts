import type {StrategyNotifier} from '../state/strategyNotifications'
import type {FailedResult} from '../types'

export interface StrategyError {
  message: string
  code?: string
  param?: string
}

/** In this shape the widget's own errors reach the state the same way as the gateway's. */
export const wrapStrategyErrorInAnswer = ({code, message, param}: StrategyError): FailedResult => ({
  answer: {errors: [{code: code || 'CATCHED', message, param}]},
})

/** Puts the error on the screen that is shown. */
export const showError = (notifier: StrategyNotifier, error: StrategyError) =>
  notifier.notify('error', wrapStrategyErrorInAnswer(error))
