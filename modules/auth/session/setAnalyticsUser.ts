import {logger} from '@vandro/ke-logger'
import {analytics} from '~/platform/analytics'

/** Never fails. The occasion and the tags go into the log of a failure. */
export async function setAnalyticsUser(profileId: string | null, occasion: string, tags: string[]) {
  try {
    await analytics.setUserId(profileId)
  } catch (error) {
    logger.warn({msgData: {error}, tags}, `Failed FirebaseAnalytics.setUserId execution ${occasion}`)
  }
}
