/*
 * Serves the data that the app's interface is built from, and records what a specialist has viewed
 * or closed, so that the next request leaves it out. The state lives in createInterfaces, and
 * interfaceData turns it into the answer.
 */
import type {CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createComfortStates} from '../comfortSubscription/createComfortStates'
import {iconArt} from '../pictures/icons/iconArt'
import {createInterfaces} from './createInterfaces'
import {interfaceData, MESSAGE_PICTURE} from './interfaceData'

export const domain: CreateDomain = world => {
  const interfaces = world.use(createInterfaces)

  return {
    mobile: {
      getInterfaceData: (_data, caller) => ({
        ...interfaceData(interfaces.of(caller.account), caller.account, siteOf(caller)),
        isZelkoStandardActive:
          world.use(createComfortStates).of(caller.account.id).subscription?.variant.code ===
          'zelko_standard',
      }),
      setModerationViewed: ({profileItemCode}, {account}) =>
        interfaces.viewModeration(account, profileItemCode),
      hideUIElement: ({type}, {account}) => interfaces.hide(account, type),
    },
    routes: [
      {
        method: 'GET',
        path: MESSAGE_PICTURE,
        // Draws the picture that the message's modal points to under the same path.
        answer: () => ({headers: {'Content-Type': 'image/svg+xml'}, body: iconArt('giftSolid', 96)}),
      },
    ],
  }
}
