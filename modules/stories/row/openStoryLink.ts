import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {links} from '~/platform/links'
import {isOwnLink} from '~/platform/links/ownLinks'
import type {StoryManager} from '~/platform/stories/contract'

/** A link into the app closes the reader, which would cover the screen that it opens. */
export function openStoryLink(url: string | null, storyManager: StoryManager) {
  if (url === null) return
  if (isOwnLink(url)) storyManager.closeReader()
  links
    .open(url)
    .catch(error =>
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_STORIES]},
        `${LogTags.Stories} Couldn't open a story's link.`,
      ),
    )
}
