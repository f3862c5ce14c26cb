import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'

const checkUpdates = apiV2RequestCreator('checkUpdates')

/** The server knows the build from the "meta" of every request, and needs no session. */
export const fetchUpdateAvailabilityInfo = () => checkUpdates({}, null, AuthorizationPolicy.NONE)
