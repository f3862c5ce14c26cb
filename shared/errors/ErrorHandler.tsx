/*
 * Shows either a screen's content or the error that the shared error state holds for its
 * `screenId`. While there is an error the content is unmounted, but this component stays, and so
 * does its count of retries. Clearing the error is what brings the content back.
 */
import {ErrorTypeEnum, type ScreenId, useAppError} from '@vandro/ke-common/loading/errorState'
import {type PropsWithChildren, useEffect, useState} from 'react'
import {type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
import {tryAnew} from '~/platform/http/tryAnew'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {DefaultErrorFallbackAnimation} from './DefaultErrorFallbackAnimation'
import {NetworkError} from './NetworkError'

interface Props extends PropsWithChildren {
  screenId: ScreenId
  /** Of the error screen. */
  style?: StyleProp<ViewStyle>
  /** Not called for a lost connection. */
  onRetryPress?(): void
  onNavigateToSupportPress?(): void
}

/** Draws a screen's error in place of its content. A retry mounts the content again, which then loads anew. */
export function ErrorHandler({screenId, style, onRetryPress, onNavigateToSupportPress, children}: Props) {
  const {error, clearError} = useAppError(screenId)
  const [retryCount, setRetryCount] = useState(0)
  // Only a cleanup: the error is cleared when the screen goes, or it would be shown at once on the
  // next visit.
  useEffect(() => clearError, [clearError])

  function loadAgain() {
    tryAnew()
    clearError()
  }
  // Unlike a retry after a lost connection, this one is counted, and the count locks the button
  // after the next failure.
  function retry() {
    loadAgain()
    setRetryCount(count => count + 1)
    onRetryPress?.()
  }

  if (!error) return children
  return (
    <BottomFrame style={[styles.container, style]}>
      {error.type === ErrorTypeEnum.NETWORK ? (
        <NetworkError onRetryPress={loadAgain} />
      ) : (
        <DefaultErrorFallbackAnimation
          retryCount={retryCount}
          onRetryPress={retry}
          onNavigateToSupportPress={onNavigateToSupportPress}
        />
      )}
    </BottomFrame>
  )
}

const styles = StyleSheet.create({container: {flex: 1, justifyContent: 'center'}})
