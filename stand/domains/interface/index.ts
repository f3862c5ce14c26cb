import type {CreateDomain} from '../../contract'
import {createInterfaces} from './createInterfaces'
import {interfaceData} from './interfaceData'

export const domain: CreateDomain = world => {
  const interfaces = world.use(createInterfaces)

  return {
    mobile: {
      getInterfaceData: (_data, {account, headers}) =>
        interfaceData(interfaces.of(account), account, `http://${headers.host}`),
      setModerationViewed: ({profileItemCode}: {profileItemCode: string}, {account}) =>
        interfaces.viewModeration(account, profileItemCode),
      hideUIElement: ({type}: {type: string}, {account}) => interfaces.hide(account, type),
    },
  }
}
