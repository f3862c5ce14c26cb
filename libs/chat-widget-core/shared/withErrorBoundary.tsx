/*
 * Puts a component inside a boundary, so that an error thrown while it renders replaces it with a
 * fallback, or with nothing if none is given.
 */
import type {ComponentType, ErrorInfo, PropsWithChildren} from 'react'
import {ErrorBoundary as Boundary, type FallbackProps} from 'react-error-boundary'

interface BoundaryProps extends PropsWithChildren {
  onError?(error: unknown, info: ErrorInfo): void
  FallbackComponent?: ComponentType<FallbackProps>
}

const Nothing = () => null

/** Unlike the app's own boundary it logs nothing: the chat tells its host by events. */
export const ErrorBoundary = ({FallbackComponent = Nothing, ...props}: BoundaryProps) => (
  <Boundary FallbackComponent={FallbackComponent} {...props} />
)

/**
 * Each call makes a new component type, so call it outside of rendering, or React would mount the
 * content afresh every time.
 */
export function withErrorBoundary<Props extends object>(
  Component: ComponentType<Props>,
  settings: Pick<BoundaryProps, 'FallbackComponent'> & {
    /**
     * Also gets the props that the guarded component was given.
     */
    onError?(error: unknown, info: ErrorInfo, props: Props): void
  } = {},
) {
  return function Guarded(props: Props) {
    return (
      <ErrorBoundary
        FallbackComponent={settings.FallbackComponent}
        onError={(error, info) => settings.onError?.(error, info, props)}
      >
        <Component {...props} />
      </ErrorBoundary>
    )
  }
}
