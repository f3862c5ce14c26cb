/*
 * Draws an order's screen as a light frame around a body whose code is loaded lazily. The route's
 * params give the order id, which selects the order from the store and drives the visit and the
 * options menu. The frame keeps the state that the navigation bar needs, while the body reports
 * through callbacks when its header leaves or enters view and when its content touches the bar.
 */
import {type LoadFailureProps, lazyComponent} from '@vandro/ke-common/loading/lazyComponent'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {DomainEnum} from '@vandro/ke-logger'
import {NAVIGATION, useGoBackIfCurrent, useRkeRoute} from '@vandro/rke-navigation'
import {useState} from 'react'
import {View} from 'react-native'
import {createOrderSelector} from '~/entities/order'
import {ErrorBoundary, NetworkError} from '~/shared/errors'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ScreenRoot} from '~/shared/ui/uikit/layout/ScreenRoot'
import {DefaultStatusBar} from '~/shared/ui/uikit-rke/layout/DefaultStatusBar'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {generateStatus} from './actions/actionButtons'
import {OrderCardSkeleton} from './card/OrderCardSkeleton'
import {OrderNavBar} from './screen/OrderNavBar'
import {useActionsMenu} from './screen/useActionsMenu'
import {useOrderVisit} from './screen/useOrderVisit'

/**
 * The import is dynamic so that the body's code stays out of the frame's own. The skeleton stands
 * in while it loads, and a failed load offers a retry.
 */
const OrderScreenBody = lazyComponent(
  async () => (await import('./screen/OrderScreenBody')).OrderScreenBody,
  {
    Loading: OrderCardSkeleton,
    Failure: ({onRetry}: LoadFailureProps) => <NetworkError onRetryPress={onRetry} />,
  },
)

/**
 * The frame of an order's card. It comes with the board, so that a tap on a row shows it and asks for the order at
 * once; the code of what it holds loads beside the order.
 */
export function OrderScreen() {
  const styles = useStyleSheet(styleSheet)
  const {params} = useRkeRoute<'orderDetailsScreen'>()
  const {orderId, boardAnalyticsData: analyticsExtraData} = params
  const goBack = useGoBackIfCurrent()
  // This can be undefined until the order is in the store, so everything below reads it through
  // optional chaining and the bar must cope without a title or a status.
  const order = useAppSelector(createOrderSelector(orderId))
  // What the visit returns is spread into the body's props as it is, so a key added there reaches
  // the body too.
  const crossSell = useOrderVisit(params, analyticsExtraData)
  const menu = useActionsMenu(orderId, order?.full_view?.additional_actions, analyticsExtraData)
  // False at first, because the body's own header is then in view; the bar takes over the title
  // once that header scrolls away.
  const [isTitleVisible, setIsTitleVisible] = useState(false)
  const [isElementTouchedByNavBar, setIsElementTouchedByNavBar] = useState(false)

  return (
    <ScreenRoot style={styles.screen} testID="order_screen">
      <DefaultStatusBar translucent />
      <OrderNavBar
        title={order?.subjects}
        status={generateStatus(order?.full_view)}
        isTitleShown={isTitleVisible}
        isElementTouchedByNavBar={isElementTouchedByNavBar}
        isOptionsVisible={menu.items.length > 0}
        onOptionsPress={menu.open}
        onGoBack={goBack}
      />
      <View style={styles.content}>
        <ErrorBoundary
          domains={[DomainEnum.KE_ORDER]}
          errorMessage="Failed to draw the order card"
          screenName={NAVIGATION.OrderDetails}
        >
          <OrderScreenBody
            {...crossSell}
            menu={menu}
            analyticsExtraData={analyticsExtraData}
            onHeaderAppeared={() => setIsTitleVisible(false)}
            onHeaderDisappeared={() => setIsTitleVisible(true)}
            setIsElementTouchedByNavBar={setIsElementTouchedByNavBar}
          />
        </ErrorBoundary>
      </View>
    </ScreenRoot>
  )
}

/**
 * The top margin adds the system inset to the bar's height, so that the content starts below both.
 */
const styleSheet = createStyleSheet(({theme: {colors, insets}}) => ({
  screen: {backgroundColor: colors.g200},
  content: {flex: 1, marginTop: insets.top + CONSTRAINTS.NAVIGATION_BAR_HEIGHT},
}))
