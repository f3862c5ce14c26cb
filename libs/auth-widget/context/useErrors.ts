import type {AnswerError, StrategyState} from '../types'

const NO_ERRORS: AnswerError[] = []

/** The same list for as long as the answer stays, so an effect that depends on it runs once for each answer. */
export const useErrors = ({answer}: StrategyState) => answer?.errors ?? NO_ERRORS
