import type {QueryStoriesTagsArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'

/** For the stories service: which stories a specialist gets and what stands in their texts. */
export const domain: CreateDomain = () => ({
  query: {
    storiesAvailable: () => true,
    storiesPlaceholders: (_arguments, {account}) => ({
      placeholders: [{key: 'name', value: account.name.split(' ')[0]}],
    }),
    storiesTags: ({input}: QueryStoriesTagsArgs) =>
      ['specialist', ...(input?.hasNotificationPermission === false ? ['notifications_off'] : [])].map(
        tag => ({tag}),
      ),
  },
})
