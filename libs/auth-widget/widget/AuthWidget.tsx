import {ErrorBoundary} from 'react-error-boundary'
import {LoggerProvider, UiElementsProvider} from '../context/contexts'
import {ErrorFallbackContainer} from '../screens/ErrorFallbackContainer'
import {type AuthWidgetProps, InnerWidget} from './InnerWidget'

/**
 * Leads through the gateway's login strategies with the host's elements.
 *
 * The host keeps `settings` and `subscribers` the same for the widget's life, or the running login ends silently, and
 * puts no strict mode around it, whose trial unmount drops the widget's handlers.
 */
export function AuthWidget(props: AuthWidgetProps) {
  return (
    <LoggerProvider value={props.settings.logger}>
      <UiElementsProvider value={props.uiElements}>
        <ErrorBoundary FallbackComponent={ErrorFallbackContainer}>
          <InnerWidget {...props} />
        </ErrorBoundary>
      </UiElementsProvider>
    </LoggerProvider>
  )
}
