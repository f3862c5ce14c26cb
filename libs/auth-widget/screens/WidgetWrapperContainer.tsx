/*
 * Draws the host's frame around the current screen, which comes in as `children`. The step and the
 * way it is shown come from the strategy state, the ways back from the controller.
 */
import {useUiElement} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {WidgetWrapperProps} from '../elements'
import {AuthCaptchaContainer} from '../steps/AuthCaptchaContainer'
import {useGoToStart} from '../steps/useGoToStart'

/**
 * Only what the widget passes down; the remaining props of the element are filled in here.
 */
type Props = Pick<WidgetWrapperProps, 'className' | 'abTests' | 'templateSettings' | 'children'>

export function WidgetWrapperContainer(props: Props) {
  const WidgetWrapper = useUiElement('WidgetWrapper')
  const {state, controller} = useStrategyInfo()
  // Made from the controller here, whereas other screens take `goToStart` from `useStrategyInfo`.
  const goToStart = useGoToStart(controller)

  return (
    <WidgetWrapper
      {...props}
      step={state.step}
      showType={state.showType}
      goToStart={goToStart}
      goBack={controller.goBack}
      AuthCaptcha={AuthCaptchaContainer}
    />
  )
}
