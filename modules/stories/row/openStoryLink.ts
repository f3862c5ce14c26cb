import {OWN_LINK_SCHEME} from '@vandro/ke-common/release/appLink'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {getOwnDomain} from '@vandro/network/config/buildSettings'
import {links} from '~/platform/links'
import type {StoryManager} from '~/platform/stories/contract'

/** A link into the app closes the reader, which would cover the screen that it opens. */
export function openStoryLink(url: string | null, storyManager: StoryManager) {
  if (url === null) return
  if (url.startsWith(`${OWN_LINK_SCHEME}://${getOwnDomain()}`)) storyManager.closeReader()
  links
    .open(url)
    .catch(error =>
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_STORIES]},
        `${LogTags.Stories} Couldn't open a story's link.`,
      ),
    )
}
