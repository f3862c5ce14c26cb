/*
 * Shows the auth widget's current screen: the strategy state's `showType` picks a component from a
 * table, which is given the state's `step`. The UI elements may supply a controller to wrap it,
 * and the event notifier is told when the widget mounts and when it goes away.
 */
import {type ComponentType, Fragment, useLayoutEffect} from 'react'
import {useUiElements} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import {AskForSupportFormContainer} from '../screens/AskForSupportFormContainer'
import {FatalContainer} from '../screens/FatalContainer'
import {FinishContainer} from '../screens/FinishContainer'
import {MtsIdErrorContainer} from '../screens/MtsIdErrorContainer'
import {StepSwitcher} from '../screens/StepSwitcher'
import {StrategySelectorContainer} from '../screens/StrategySelectorContainer'
import type {ShowType, Step} from '../types'

/**
 * The `Record` over `ShowType` makes a new show type fail to compile until it has a screen here.
 */
const SCREENS: Record<ShowType, ComponentType<{step?: Step | null}>> = {
  start: StrategySelectorContainer,
  step: StepSwitcher,
  finish: FinishContainer,
  fatal: FatalContainer,
  mtsIdError: MtsIdErrorContainer,
  askForSupportForm: AskForSupportFormContainer,
}

export function Widget() {
  const {WidgetController = Fragment} = useUiElements()
  const {state, eventNotifier} = useStrategyInfo()

  // When the notifier is replaced, the old one hears 'widgetDisposed' before the new one hears
  // 'widgetShown'.
  useLayoutEffect(() => {
    eventNotifier.notify('widgetShown', {})
    return () => {
      eventNotifier.notify('widgetDisposed', {})
    }
  }, [eventNotifier])

  const Screen = SCREENS[state.showType]
  return (
    <WidgetController>
      <Screen step={state.step} />
    </WidgetController>
  )
}
