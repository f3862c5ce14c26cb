import {permissions} from '~/platform/permissions'
import {getInAppStoryConfig} from './getInAppStoryConfig'
import {useStoriesDataQuery} from './stories.generated'

/** The marketplace says by tags which stories the specialist gets, and what stands in their texts. */
export async function loadStoriesConfig(userId: string) {
  const {notifications} = await permissions.check('notifications')
  const tagsInput = {hasNotificationPermission: notifications !== 'denied' && notifications !== 'blocked'}
  const {storiesTags, storiesPlaceholders} = await useStoriesDataQuery.fetcher({tagsInput})()
  const entries = storiesPlaceholders?.placeholders?.filter(entry => entry !== null) ?? []
  return getInAppStoryConfig({
    userId,
    tags: storiesTags?.flatMap(entry => entry?.tag ?? []) ?? [],
    placeholders: Object.fromEntries(entries.map(({key, value}) => [key, value])),
  })
}
