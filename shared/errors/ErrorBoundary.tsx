import {sendEvents} from '@vandro/analytics/events/analyticsServices'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import type {PropsWithChildren, ReactNode} from 'react'
import {ErrorBoundary as Boundary} from 'react-error-boundary'
import {updates} from '~/platform/updates'
import {DefaultErrorFallbackAnimation} from './DefaultErrorFallbackAnimation'

interface Props extends PropsWithChildren {
  /** The tags, the message and further data of a caught error's log record. */
  domains: DomainEnum[]
  errorMessage?: string
  errorData?: unknown
  /** In place of the default fallback. */
  fallbackRender?(): ReactNode
  navigateToSupport?(): void
  /** For the analytics of a restart. */
  screenName?: string
}

/** Keeps an error of drawing inside its part of the screen. The fallback stays until the screen goes. */
export function ErrorBoundary(props: Props) {
  const {
    children,
    domains,
    errorData,
    errorMessage = '',
    fallbackRender,
    navigateToSupport,
    screenName,
  } = props
  const defaultFallback = () => (
    <DefaultErrorFallbackAnimation
      onRetryPress={() => restartApp(screenName)}
      onNavigateToSupportPress={navigateToSupport}
    />
  )
  return (
    <Boundary
      fallbackRender={fallbackRender ?? defaultFallback}
      onError={(error, errorInfo) =>
        logger.error({msgData: {errorInfo, errorData}, error, tags: domains}, errorMessage)
      }
    >
      {children}
    </Boundary>
  )
}

async function restartApp(screenName = 'unknown') {
  CommonAnalytics.Interacted({widget_name: 'default_error_fallback_restart_app', screen_name: screenName})
  await sendEvents()
  try {
    await updates.reload()
  } catch (error) {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_CORE]},
      `${LogTags.CodePush} reloadAsync at DefaultErrorFallbackAnimation`,
    )
  }
}
