import type {CreateDomain} from '../../contract'
import {siteOf} from '../../siteOf'
import {createInterfaces} from './createInterfaces'
import {interfaceData} from './interfaceData'

export const domain: CreateDomain = world => {
  const interfaces = world.use(createInterfaces)

  return {
    mobile: {
      getInterfaceData: (_data, caller) =>
        interfaceData(interfaces.of(caller.account), caller.account, siteOf(caller)),
      setModerationViewed: ({profileItemCode}, {account}) =>
        interfaces.viewModeration(account, profileItemCode),
      hideUIElement: ({type}, {account}) => interfaces.hide(account, type),
    },
  }
}
