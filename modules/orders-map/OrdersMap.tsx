import {MAP_SCREEN_ID} from '@vandro/ke-common/loading/errorState'
import {DomainEnum} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {View} from 'react-native'
import {PageSource} from '~/entities/ke-orders-entity'
import {BoardMapNavigationToggle} from '~/modules/orders'
import {ErrorBoundary, ErrorHandler, useNavigateToSupport} from '~/shared/errors'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {OrdersMapComponent} from './OrdersMapComponent'
import {TOP_BLOCK_PADDING_VERTICAL} from './sizes'

const ORDERS_MAP = 'orders_map'
const CLOSE_MAP_BUTTON = 'close_map_button'

/** The board's orders on a map, or the reason why they can't be shown. */
export function OrdersMap() {
  const styles = useStyleSheet(styleSheet)
  const {params} = useRkeRoute<'ordersMapScreen'>()
  const writeToSupport = useNavigateToSupport()
  const goBack = useGoBackIfCurrent()
  const pageSource = params?.coordinates ? PageSource.PUSH : undefined

  return (
    <View testID={ORDERS_MAP} style={styles.container}>
      <ErrorBoundary
        errorMessage="KE1-RenderError. OrdersMap fatal render error."
        domains={[DomainEnum.KE_BOARD_MAP]}
        screenName="OrdersMap"
        navigateToSupport={writeToSupport}
      >
        <ErrorHandler screenId={MAP_SCREEN_ID} onNavigateToSupportPress={writeToSupport}>
          <OrdersMapComponent {...params} pageSource={pageSource} />
        </ErrorHandler>
      </ErrorBoundary>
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
