import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import type {InterfaceData} from './types'

export const hideUIElement = apiV2RequestCreator<unknown, {type: string}>('hideUIElement')

export const InterfaceDataService = {
  fetchInterfaceData: apiV2RequestCreator<InterfaceData, {rollSubjectEntityAb?: boolean}>('getInterfaceData'),
  setPrepViewModeration: apiV2RequestCreator<unknown, {profileItemCode: string}>('setModerationViewed'),
  hideUIElement,
}
