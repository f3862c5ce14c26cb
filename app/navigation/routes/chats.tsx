import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'

export const chatsRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.OrdersChat} component={NotReadyScreen} />
    <Stack.Screen name={NAVIGATION.Chat} component={NotReadyScreen} />
  </>
)
