import {CONTAINER_TYPE_MSNGR_PREP_CLIENT} from '@vandro/ke-common/constants/appConstants'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {
  BaseNavigationBarFactory,
  NAVIGATION,
  rkeNavigation,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useLayoutEffect} from 'react'
import {type LayoutChangeEvent, StyleSheet} from 'react-native'
import {PageSource} from '~/entities/ke-orders-entity'
import {Button, useWindowInsets} from '~/shared/ui/uikit'
import {Icon24Card} from '~/shared/ui/uikit/icons'
import {Header} from './Header'
import {HeaderBackButton} from './HeaderBackButton'

const logLayout =
  (part: string, orderId: string) =>
  ({nativeEvent: {layout}}: LayoutChangeEvent) => {
    const {x, y, width, height} = layout
    // Unlike other records these carry their tags among the data.
    const msgData = {orderId, layout: {x, y, width, height}, tags: [DomainEnum.KE_MYORDERS]}
    logger.info({msgData}, `${part} layout metrics`)
  }

/** Sets the header of an order's chat. It follows the route: a push may open another order's chat on the same screen. */
export function NavigationOptionsSetter({isSafeDeal}: {isSafeDeal: boolean}) {
  const navigation = useRkeNavigation()
  const {top} = useWindowInsets()
  const {params} = useRkeRoute<'chat'>()
  const {fromOrder, chatType = CONTAINER_TYPE_MSNGR_PREP_CLIENT} = params
  const orderId = String(params.orderId)

  useLayoutEffect(() => {
    const header = BaseNavigationBarFactory({
      containerStatusbarStyle: {paddingTop: top},
      leftComponent: (
        <HeaderBackButton orderId={orderId} showBadge={!fromOrder} onPress={() => navigation.goBack()} />
      ),
      title: (
        <Header orderId={orderId} chatType={chatType} onLayout={logLayout('OrderDetailsHeader', orderId)} />
      ),
      rightComponent: (
        <Button
          testID="order_details_button"
          size="s"
          variant="secondary"
          fullWidth={false}
          icon={isSafeDeal ? <Icon24Card /> : undefined}
          style={styles.details}
          onLayout={logLayout('OrderDetailsButton', orderId)}
          onPress={() => rkeNavigation.goTo(NAVIGATION.OrderDetails, {orderId, fromPage: PageSource.CHAT})}
        >
          {isSafeDeal ? 'Заказ' : 'Детали'}
        </Button>
      ),
    })
    navigation.setOptions({header})
  }, [navigation, top, orderId, chatType, fromOrder, isSafeDeal])

  return null
}

const styles = StyleSheet.create({details: {marginRight: 12}})
