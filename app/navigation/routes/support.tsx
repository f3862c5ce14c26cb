import {CONTAINER_TYPE_MSNGR_ADMIN_PREP} from '@vandro/ke-common/constants/appConstants'
import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'

export const supportRoutes = (
  <>
    <Stack.Screen name={NAVIGATION.SupportChat} component={NotReadyScreen} />
    <Stack.Screen
      name={NAVIGATION.OrderSupportChat}
      component={NotReadyScreen}
      initialParams={{chatType: CONTAINER_TYPE_MSNGR_ADMIN_PREP, showLoadingIndicator: true}}
    />
  </>
)
