import {apiV2RequestCreator} from '@vandro/network/mobileApi/apiV2RequestCreator'
import {retry, retryOnNetworkErrorDefaultConfig} from '@vandro/network/retry'

const getKeToken = apiV2RequestCreator('getKeToken')

const fetchKeTokenOnce = async () => (await getKeToken())?.result

/** The token by which the marketplace's web pages know the specialist. */
export const fetchKeToken = () => retry(fetchKeTokenOnce, retryOnNetworkErrorDefaultConfig)()
