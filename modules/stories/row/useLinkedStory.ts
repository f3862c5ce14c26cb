import {usePersistCallback} from '@vandro/hooks'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {useEffect} from 'react'
import type {StoriesConfig} from '../config/getInAppStoryConfig'
import {getStoriesServiceStoriesCount} from '../iasStories'

/** Opens the story that a link names, once the feed is there. A new configuration alone doesn't open it again. */
export function useLinkedStory(
  storyId: string | undefined,
  {storyManager, appearanceManager}: StoriesConfig,
) {
  const storiesCount = useAppSelector(getStoriesServiceStoriesCount)
  const show = usePersistCallback((id: string) => storyManager.showStory(id, appearanceManager))

  useEffect(() => {
    if (!storyId || storiesCount === 0) return
    show(storyId).catch(error =>
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_STORIES]},
        `${LogTags.Stories}. Ошибка открытия сторис по диплинку`,
      ),
    )
  }, [storyId, storiesCount, show])
}
