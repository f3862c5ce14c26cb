import {buildWidgetSetting} from '../engine/buildWidgetSetting'
import {StrategyController} from '../engine/StrategyController'
import {reportStrategyEvents} from '../events/reportStrategyEvents'
import {allowedEvents, type EventNotifier} from '../events/widgetEvents'
import {Notifier} from '../state/Notifier'
import type {StrategyNotifier} from '../state/strategyNotifications'
import {followStrategyState, INITIAL_STATE} from '../state/strategyState'
import {createGqlRequestParams} from '../transport/gqlRequestParams'
import type {WidgetSettings} from '../types'

export const fakeLogger = () => ({error: jest.fn(), info: jest.fn(), fatal: jest.fn()})

/** The engine, put together as the widget does it, but without React. */
export function createTestEngine(settings: Omit<WidgetSettings, 'logger'>) {
  const config = buildWidgetSetting({...settings, logger: fakeLogger()})
  const gqlRequestParams = createGqlRequestParams(config.baseUrl, config.fetchOptions, config.logger)
  const strategyNotifier: StrategyNotifier = new Notifier()
  const eventNotifier: EventNotifier = new Notifier()

  let state = INITIAL_STATE
  followStrategyState(strategyNotifier, change => {
    state = change(state)
  })
  reportStrategyEvents(strategyNotifier, eventNotifier, () => {})

  const events: string[] = []
  for (const name of allowedEvents) {
    eventNotifier.on(name, ({auth_widget_step_id: step}) => events.push(step ? `${name} ${step}` : name))
  }

  return {
    controller: new StrategyController({gqlRequestParams, strategyNotifier, eventNotifier, config}),
    /** As "name" or "name step". */
    events,
    state: () => state,
    /** The step or the screen, the codes of its errors, and "loading". */
    shown: () =>
      [
        state.step?.__typename.replace('AuthStrategyStep', '') ?? state.showType,
        ...(state.answer?.errors?.map(({code}) => code) ?? []),
        ...(state.isLoading ? ['loading'] : []),
      ].join(' '),
  }
}
