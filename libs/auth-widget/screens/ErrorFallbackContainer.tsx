/*
 * Draws the host's fallback for an error that broke the widget, and logs it. Logging sits in an
 * effect, so drawing again with the same error and logger doesn't log it twice.
 */
import {useEffect} from 'react'
import {useLogger, useUiElement} from '../context/contexts'
import type {ErrorFallbackProps} from '../elements'
import {logEvent} from '../widget/useWidgetLogs'

export function ErrorFallbackContainer({error, resetErrorBoundary}: ErrorFallbackProps) {
  const ErrorFallback = useUiElement('ErrorFallback')
  const logger = useLogger()

  useEffect(() => {
    logger.error({error, event: logEvent('criticalError')}, 'AuthWidget critical error')
  }, [error, logger])

  return <ErrorFallback error={error} resetErrorBoundary={resetErrorBoundary} />
}
