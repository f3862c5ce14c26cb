/*
 * Binds the API method that takes position reports as an array.
 */
import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'

export const CoordsService = {setCoords: apiV2RequestCreator('setCoords')}
