import {DomainEnum, logger} from '@vandro/ke-logger'
import {AuthorizationPolicy} from '@vandro/network/mobileApi/apiV2Types'
import {getApiV2ErrorCreator, getFetchKeApiV2} from '@vandro/network/mobileApi/keApiRegistry'

/** `events` is the JSON text of the list: the method takes it as one text. */
export async function fetchClickHouseAnalytics(events: string, policy = AuthorizationPolicy.OPTIONAL) {
  const answer = await getFetchKeApiV2()('logAnalytics', {events}, undefined, policy)
  const [refusal] = answer?.errors ?? []
  if (!refusal) return
  const error = getApiV2ErrorCreator()(refusal)
  logger.error({msgData: {error}, tags: [DomainEnum.KE_CORE]}, 'ClickHouseAnalytics. logAnalytics error')
  throw error
}
