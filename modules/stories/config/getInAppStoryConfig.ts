/*
 * Creates a story manager for one reader, with sound on and Russian as its language, and pairs it
 * with the appearance for its list. Each call gives new objects, so consumers can tell a rebuilt
 * configuration by identity.
 */
import {stories} from '~/platform/stories'
import type {StoriesAppearance, StoryManager, StoryManagerOptions} from '~/platform/stories/contract'
import {createStoriesAppearance} from './storiesAppearance'

export interface StoriesConfig {
  storyManager: StoryManager
  appearanceManager: StoriesAppearance
}

type Reader = Pick<StoryManagerOptions, 'userId' | 'tags' | 'placeholders'>

export function getInAppStoryConfig(reader: Reader): StoriesConfig {
  const apiKey = process.env.EXPO_PUBLIC_STORIES_API_KEY ?? ''
  const storyManager = stories.createManager({apiKey, ...reader, lang: 'ru'})
  storyManager.setSoundOn(true)
  return {storyManager, appearanceManager: createStoriesAppearance()}
}
