/*
 * Builds the interface data requests, gathered in one object through which the thunks call them
 * and tests replace them.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

export const hideUIElement = apiV2RequestCreator('hideUIElement')

export const InterfaceDataService = {
  fetchInterfaceData: apiV2RequestCreator('getInterfaceData'),
  setPrepViewModeration: apiV2RequestCreator('setModerationViewed'),
  hideUIElement,
}
