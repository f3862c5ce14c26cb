/*
 * Draws the top row of the board's header: the toggle between board and map on the left, and the
 * comfort subscription button at the other end. The toggle is fixed to its "board" state here and
 * gets both ways of navigating from outside.
 */
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {View} from 'react-native'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {BoardMapNavigationToggle} from '../map/BoardMapNavigationToggle'
import {ZelkoComfortSubscriptionButton} from './comfort/ZelkoComfortSubscriptionButton'
import {NAVBAR_MARGINS} from './sizes'

const ORDERS_BOARD_HEADER_LOCATOR = 'board_orders_header'
const OPEN_ORDERS_MAP_TOGGLE_LOCATOR = 'open_orders_map_toggle'

/**
 * Stands outside the component, so the toggle gets the same function on every render.
 */
const navigateToMap = () => rkeNavigation.goTo(NAVIGATION.OrdersMap)

export function OrdersNavbar() {
  const styles = useStyleSheet(styleSheet)
  return (
    <View testID={ORDERS_BOARD_HEADER_LOCATOR} style={styles.navbar}>
      <BoardMapNavigationToggle
        state="board"
        testID={OPEN_ORDERS_MAP_TOGGLE_LOCATOR}
        navigateToMap={navigateToMap}
        navigateToBoard={rkeNavigation.back}
      />
      <ZelkoComfortSubscriptionButton />
    </View>
  )
}

/**
 * With controls 40 high, the margins bring the row to 10 + 40 + 2 = 52, the same as
 * `ORDER_NAVBAR_HEIGHT`; change these numbers together.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  navbar: {
    ...NAVBAR_MARGINS,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: theme.spaces[4],
    zIndex: ORDERS_BOARD_Z_INDEXES.ordersNavbar,
  },
}))
