import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/constants/appConstants'
import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'

export const SupportChatScreen = lazyScreen(async () => (await import('~/modules/support')).SupportChatScreen)
const OrderSupportChatScreen = lazyScreen(
  async () => (await import('~/modules/messenger')).OrderSupportChatScreen,
)

export const supportRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.SupportChat} component={SupportChatScreen} />
    <Stack.Screen
      name={NAVIGATION.OrderSupportChat}
      component={OrderSupportChatScreen}
      initialParams={{chatType: CONTAINER_TYPE_MSNGR_ADMIN_PREP, showLoadingIndicator: true}}
    />
  </>
)
