import {logger} from '@vandro/ke-logger'
import {cardStyleOn, createPortalHost, NAVIGATION} from '@vandro/rke-navigation'
import {Stack} from '../Stack'

/**
 * The windows that a stack's screens open above themselves. Lying on that same stack, a window waits beneath a screen
 * that a push or a link opens over it, and is there again with all that was typed in it.
 */
export const portalRoute = (
  <Stack.Screen
    name={NAVIGATION.PortalHost}
    component={createPortalHost(logger)}
    options={{
      headerShown: false,
      animation: 'none',
      presentation: 'transparentModal',
      cardStyle: cardStyleOn('transparent'),
    }}
  />
)
