/*
 * Subscribes to the strategy notifier and passes what it says on to the event notifier. A success
 * is told as several events in a fixed order: what the gateway reports to have happened, then
 * either the next step or the end of the strategy. The notifications `error` and `fatal` both
 * become one `errorReceived`. The chosen strategy, the descriptor and the current step go to
 * `remember`, so that later events can carry them.
 */
import type {StrategyNotifier} from '../state/strategyNotifications'
import type {FailedResult, SuccessResult} from '../types'
import {getEventStepId} from './stepMap'
import type {BaseParams, EventNotifier} from './widgetEvents'

/**
 * Turns the engine's notifications into the events that the host hears, until the returned function is called.
 * `remember` gets what later events should carry.
 */
export function reportStrategyEvents(
  strategy: StrategyNotifier,
  events: EventNotifier,
  remember: (params: BaseParams) => void,
) {
  const reportErrors = (result: FailedResult) => events.notify('errorReceived', summaryOf(result))

  // Each `on` gives back its own unsubscribe function, and the list keeps them for the cleanup.
  // The last one listens to the event notifier itself, because the choice of a strategy is
  // announced there.
  const subscriptions = [
    strategy.on('success', result => {
      // `useEventNotifier` puts remembered values into the base params when it next draws, so the
      // events sent right after this name their step themselves.
      remember({auth_widget_step_id: getEventStepId(result.step?.__typename)})
      return reportSuccess(events, result)
    }),
    strategy.on('descriptorsChanged', ({strategyDescriptor}) =>
      remember({descriptor_id: strategyDescriptor}),
    ),
    strategy.on('popupOpened', () => events.notify('popupShown', {})),
    strategy.on('error', reportErrors),
    strategy.on('fatal', reportErrors),
    strategy.on('goToStart', options => events.notify('goToStart', options)),
    strategy.on('askForSupportForm', result => events.notify('askForSupportForm', result)),
    events.on('strategyChosen', ({auth_type}) => remember({auth_type})),
  ]
  // Must be called before reporting is set up again on the same notifiers, or one notification
  // would be reported twice.
  return () => {
    for (const unsubscribe of subscriptions) unsubscribe()
  }
}

/** What only the gateway knows to have happened, and the event that tells it. */
const GATEWAY_EVENTS: Partial<Record<string, {name: 'stepSubmitted' | 'accountRegistered'; stepId: string}>> =
  {
    AuthStrategyAnalyticEventMobileIdVerified: {name: 'stepSubmitted', stepId: 'mobileId'},
    AuthStrategyAnalyticEventMtsIdVerified: {name: 'stepSubmitted', stepId: 'loginMtsId'},
    AuthStrategyAnalyticEventRegister: {name: 'accountRegistered', stepId: 'register'},
  }

async function reportSuccess(events: EventNotifier, {answer, step}: SuccessResult) {
  // Kinds of event that the table doesn't know give an empty list and drop out. A Mobile ID event
  // next to an unknown one leaves just `stepSubmitted` with 'mobileId'.
  const happened = answer.events.flatMap(({__typename}) => GATEWAY_EVENTS[__typename] ?? [])
  // Waited for, so that subscribers have handled these before they hear of the next step or the
  // end.
  await Promise.all(happened.map(({name, stepId}) => events.notify(name, {auth_widget_step_id: stepId})))

  const stepId = getEventStepId(step?.__typename)
  // With a step still to come the strategy isn't over, so the events of its end below are skipped.
  if (stepId) return events.notify('stepShown', {auth_widget_step_id: stepId})

  // A registration was already told as `accountRegistered` above, so only a plain login gets its
  // own event. `strategyPassed` follows both.
  const isRegistration = happened.some(({name}) => name === 'accountRegistered')
  if (!isRegistration) await events.notify('accountLoggedInWithoutRegistration', {})
  await events.notify('strategyPassed', {})
}

/**
 * Folds all errors of the answer into one event. An answer without errors gives an empty message
 * and an empty code.
 */
function summaryOf({answer: {errors = []}}: FailedResult) {
  // Missing and empty values are left out before joining: the codes 'A', none and 'B' give 'A,B'.
  const joined = (field: 'code' | 'originalMessage') => errors.flatMap(error => error[field] || []).join(',')
  return {
    message: errors.map(({message}) => message).join(','),
    extra: {code: joined('code'), originalMessage: joined('originalMessage') || undefined},
  }
}
