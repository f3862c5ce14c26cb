/*
 * Shows the orders map inside two nested error boundaries, with the toggle to the board laid over
 * it. The inner boundary holds just the map, so if the map throws while rendering, the toggle
 * stays on the screen and a retry mounts the map afresh. The outer one catches what the inner
 * can't, such as an error in the shell or the toggle. The route's params pass through to the map.
 */
import {MAP_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {ErrorBoundary as Boundary} from 'react-error-boundary'
import {View} from 'react-native'
import {PageSource} from '~/entities/ke-orders-entity'
import {BoardMapNavigationToggle} from '~/modules/orders'
import {
  DefaultErrorFallbackAnimation,
  ErrorBoundary,
  ErrorHandler,
  useNavigateToSupport,
} from '~/shared/errors'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {OrdersMapComponent} from './OrdersMapComponent'
import {TOP_BLOCK_PADDING_VERTICAL} from './sizes'

const ORDERS_MAP = 'orders_map'
const CLOSE_MAP_BUTTON = 'close_map_button'

/**
 * Both boundaries use this text and the same domains, so a render error is reported alike wherever
 * it is caught.
 */
const RENDER_ERROR = 'KE1-RenderError. OrdersMap fatal render error.'
const DOMAINS = [DomainEnum.KE_BOARD_MAP]

export function OrdersMap() {
  // Called above the outer boundary, since the fallbacks of both boundaries need it and the shell
  // may be gone when the outer one shows its own.
  const writeToSupport = useNavigateToSupport()
  return (
    <ErrorBoundary
      errorMessage={RENDER_ERROR}
      domains={DOMAINS}
      screenName="OrdersMap"
      navigateToSupport={writeToSupport}
    >
      <OrdersMapShell writeToSupport={writeToSupport} />
    </ErrorBoundary>
  )
}

/** The board's orders on a map, or the reason why they can't be shown. A retry starts the map again, not the app. */
function OrdersMapShell({writeToSupport}: {writeToSupport(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {params} = useRkeRoute<'ordersMapScreen'>()
  const goBack = useGoBackIfCurrent()
  // A route with coordinates counts as opened from a push; otherwise the source is undefined. The
  // params themselves may be missing.
  const pageSource = params?.coordinates ? PageSource.PUSH : undefined

  return (
    <View testID={ORDERS_MAP} style={styles.container}>
      <Boundary
        onError={(error, errorInfo) =>
          logger.error({msgData: {errorInfo}, error, tags: DOMAINS}, RENDER_ERROR)
        }
        fallbackRender={({resetErrorBoundary}) => (
          <DefaultErrorFallbackAnimation
            onRetryPress={() => resetErrorBoundary()}
            onNavigateToSupportPress={writeToSupport}
          />
        )}
      >
        <ErrorHandler screenId={MAP_SCREEN_ID} onNavigateToSupportPress={writeToSupport}>
          <OrdersMapComponent {...params} pageSource={pageSource} />
        </ErrorHandler>
      </Boundary>
      <View style={styles.topBlock}>
        <BoardMapNavigationToggle
          state="map"
          pageSource={pageSource}
          testID={CLOSE_MAP_BUTTON}
          navigateToBoard={goBack}
          navigateToMap={() => rkeNavigation.goTo(NAVIGATION.OrdersMap)}
        />
      </View>
    </View>
  )
}

/**
 * The top block spans the full width over the map. Its box-none lets touches that miss the toggle
 * reach the map; without it a strip at the top couldn't be dragged.
 */
const styleSheet = createStyleSheet(({theme: {colors, insets, spaces}}) => ({
  container: {flex: 1, backgroundColor: colors.g100},
  topBlock: {
    position: 'absolute',
    top: insets.top,
    width: '100%',
    flexDirection: 'row',
    paddingVertical: TOP_BLOCK_PADDING_VERTICAL,
    paddingHorizontal: spaces[4],
    pointerEvents: 'box-none',
  },
}))
