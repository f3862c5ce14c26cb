import {useEffect, useMemo} from 'react'
import {NotifyErrorProvider, useLogger, YandexAuthProvider} from '../context/contexts'
import {StrategyInfoProvider} from '../context/StrategyInfoProvider'
import type {UiElements} from '../elements'
import {buildWidgetSetting} from '../engine/buildWidgetSetting'
import {useEventNotifier} from '../events/useEventNotifier'
import type {WidgetSubscribers} from '../events/widgetEvents'
import {WidgetWrapperContainer} from '../screens/WidgetWrapperContainer'
import {useStrategyNotifierWithState} from '../state/useStrategyNotifierWithState'
import {createGqlRequestParams} from '../transport/gqlRequestParams'
import type {WidgetSettings} from '../types'
import {useStrategy} from './useStrategy'
import {useWidgetLogs} from './useWidgetLogs'
import {Widget} from './Widget'

export interface AuthWidgetProps {
  settings: WidgetSettings
  uiElements: UiElements
  subscribers: WidgetSubscribers
  /** Only handed on to `WidgetWrapper`, as `className` is. */
  templateSettings?: unknown
  className?: string
  /** Joins every event. */
  additionalAnalyticInfo?: object
}

/** Puts the engine together. The order of the hooks is the order in which listeners are added and dropped. */
export function InnerWidget({
  settings,
  uiElements: {Loader},
  subscribers,
  templateSettings,
  className,
  additionalAnalyticInfo,
}: AuthWidgetProps) {
  const config = useMemo(() => buildWidgetSetting(settings), [settings])
  const logger = useLogger()
  const gqlRequestParams = useMemo(
    () => createGqlRequestParams(config.baseUrl, config.fetchOptions, logger),
    [config, logger],
  )
  const {strategyNotifier, strategyState} = useStrategyNotifierWithState()
  const eventNotifier = useEventNotifier(strategyNotifier, subscribers, settings, additionalAnalyticInfo)
  const controller = useStrategy({gqlRequestParams, strategyNotifier, eventNotifier, config})

  useEffect(() => () => strategyNotifier.clearHandlers(), [strategyNotifier])
  useEffect(() => () => eventNotifier.clearHandlers(), [eventNotifier])
  useWidgetLogs(eventNotifier, config)

  return (
    <StrategyInfoProvider
      controller={controller}
      eventNotifier={eventNotifier}
      state={strategyState}
      availableStrategies={config.availableStrategies}
    >
      <NotifyErrorProvider value={strategyNotifier}>
        <YandexAuthProvider value={config.yandexAuth}>
          <WidgetWrapperContainer
            className={className}
            abTests={config.abTests}
            templateSettings={templateSettings}
          >
            <Widget />
            {strategyState.isLoading && Loader && <Loader withOverlay />}
          </WidgetWrapperContainer>
        </YandexAuthProvider>
      </NotifyErrorProvider>
    </StrategyInfoProvider>
  )
}
