import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

export const AppService = {
  /** Tells the server that the app has gone to the background. */
  onAppInactive: apiV2RequestCreator('onAppInactive'),
}
