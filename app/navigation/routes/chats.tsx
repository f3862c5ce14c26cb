import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'

const ChatScreen = lazyScreen(async () => (await import('~/modules/messenger')).ChatScreen)

export const chatsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.OrdersChat} component={ChatScreen} />
    <Stack.Screen name={NAVIGATION.Chat} component={ChatScreen} />
  </>
)
