import {sendEvents} from '@vandro/analytics/events/analyticsServices'
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {noop} from '@vandro/utils'
import {Component, type ErrorInfo, type PropsWithChildren, type ReactNode} from 'react'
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
export class ErrorBoundary extends Component<Props, {hasError: boolean}> {
  override state = {hasError: false}

  static getDerivedStateFromError() {
    return {hasError: true}
  }

  override componentDidCatch(error: unknown, errorInfo: ErrorInfo) {
    const {domains, errorData, errorMessage = ''} = this.props
    logger.error({msgData: {errorInfo, errorData}, error, tags: domains}, errorMessage)
  }

  override render() {
    const {children, fallbackRender, navigateToSupport, screenName} = this.props
    if (!this.state.hasError) return children
    if (fallbackRender) return fallbackRender()
    return (
      <DefaultErrorFallbackAnimation
        onRetryPress={() => restartApp(screenName)}
        onNavigateToSupportPress={navigateToSupport}
      />
    )
  }
}

async function restartApp(screenName = 'unknown') {
  CommonAnalytics.Interacted({widget_name: 'default_error_fallback_restart_app', screen_name: screenName})
  await sendEvents().catch(noop)
  try {
    await updates.reload()
  } catch (error) {
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_CORE]},
      `${LogTags.CodePush} reloadAsync at DefaultErrorFallbackAnimation`,
    )
  }
}
