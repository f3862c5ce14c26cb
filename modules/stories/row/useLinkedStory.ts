import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useEffect} from 'react'
import type {StoriesConfig} from '../config/getInAppStoryConfig'
import {getIsStoriesVisible} from '../iasStories'

/** Opens the story that a link names, once the feed is there. */
export function useLinkedStory(
  storyId: string | undefined,
  {storyManager, appearanceManager}: StoriesConfig,
) {
  const navigation = useRkeNavigation()
  const hasStories = useAppSelector(getIsStoriesVisible)

  useEffect(() => {
    if (!storyId || !hasStories) return
    // A refresh of the feed doesn't open it again, and the same link does.
    navigation.setParams({storyId: undefined})
    storyManager
      .showStory(storyId, appearanceManager)
      .catch(error =>
        chooseErrorLogLevel(
          {error, tags: [DomainEnum.KE_STORIES]},
          `${LogTags.Stories}. Ошибка открытия сторис по диплинку`,
        ),
      )
  }, [storyId, hasStories, storyManager, appearanceManager, navigation])
}
