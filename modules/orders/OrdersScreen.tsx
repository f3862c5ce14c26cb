import {BOARD_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {DomainEnum} from '@vandro/ke-logger'
import {ErrorBoundary, ErrorHandler, useNavigateToSupport} from '~/shared/errors'
import {SnippetsBoardConnected} from './board/SnippetsBoardConnected'

/** The first tab: the board of new orders, or the reason why it can't be shown. */
export function OrdersScreen() {
  const writeToSupport = useNavigateToSupport()

  return (
    <ErrorBoundary
      errorMessage="KE1-RenderError. OrdersBoard fatal render error."
      domains={[DomainEnum.KE_BOARD]}
      screenName="OrdersBoard"
      navigateToSupport={writeToSupport}
    >
      <ErrorHandler screenId={BOARD_SCREEN_ID} onNavigateToSupportPress={writeToSupport}>
        <SnippetsBoardConnected />
      </ErrorHandler>
    </ErrorBoundary>
  )
}
