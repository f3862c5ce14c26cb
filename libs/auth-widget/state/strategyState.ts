import type {StrategyState} from '../types'
import type {StrategyNotifier} from './strategyNotifications'

export const INITIAL_STATE: StrategyState = {isLoading: false, showType: 'start', answer: null}

/** The screen changes only after all who listen with the usual priority have finished. */
const LAST = 0

/** Turns the engine's notifications into changes of the widget's state. */
export function followStrategyState(
  notifier: StrategyNotifier,
  update: (change: (state: StrategyState) => StrategyState) => void,
) {
  const set = (fields: Partial<StrategyState>) => update(state => ({...state, ...fields}))

  notifier.on('startLoading', () => set({isLoading: true}), LAST)
  notifier.on('stopLoading', () => set({isLoading: false}), LAST)
  notifier.on('success', ({step}) => set(step ? {showType: 'step', step, answer: null} : FINISHED), LAST)
  for (const showType of ['fatal', 'mtsIdError', 'askForSupportForm'] as const) {
    notifier.on(showType, ({answer}) => set({showType, step: null, answer}), LAST)
  }
  notifier.on('error', ({answer}) => update(state => withErrors(state, answer)), LAST)
  notifier.on('goToStart', () => update(() => INITIAL_STATE), LAST)

  notifier.on('descriptorsChanged', ({strategyDescriptor}) => set({strategyDescriptor}))
  notifier.on('setCaptchaInfo', captchaInfo => set({captchaInfo}))
  notifier.on('setEmailSuggestions', emailSuggestions => set({emailSuggestions}))
  notifier.on('setMtsIdPhoneNumber', ({mtsIdPhoneNumber}) => set({mtsIdPhoneNumber}))
}

const FINISHED: Partial<StrategyState> = {
  showType: 'finish',
  step: null,
  answer: null,
  strategyDescriptor: undefined,
}

/** The screens that end a login take no error. One that comes late replaces the widget by its fallback. */
function withErrors(state: StrategyState, answer: StrategyState['answer']): StrategyState {
  if (state.showType === 'finish' || state.showType === 'fatal') throw new Error('wrong state')
  return {...state, answer}
}
