/*
 * Makes story managers that record what they are told and open placeholder stories through the
 * shared `reader`. What the list and the reader need beyond the contract is kept aside in
 * `insides`, looked up by the manager itself, so a copy of a manager would find nothing there.
 */
import {createListeners} from '../phone/listeners'
import {answerAsTold, recordCall} from '../recorder'
import type {StoryLinkHandler, StoryManager, StoryManagerOptions} from './contract'
import {type PlaceholderStory, placeholderStories} from './placeholderStories'
import {reader} from './reader'

/** What the list and the reader do to a manager. The app's contract doesn't have it. */
const insides = new WeakMap<StoryManager, {userId: string; tellOfClick(): void; onLink?: StoryLinkHandler}>()

/**
 * The key is taken out here so that it doesn't get into the record.
 */
export function createStoryManager({apiKey: _, ...options}: StoryManagerOptions): StoryManager {
  recordCall('stories', 'createManager', options)
  const clicks = createListeners<void>()
  const inside = {userId: options.userId, tellOfClick: clicks.tellAll}
  const manager: StoryManager = {
    placeholders: options.placeholders,
    setSoundOn: isOn => recordCall('stories', 'setSoundOn', isOn),
    onStoryClick: clicks.add,
    setLinkHandler(onLink) {
      recordCall('stories', 'setLinkHandler')
      // Starts from `inside` again, so user and click listeners stay while a new handler replaces
      // the earlier one.
      insides.set(manager, {...inside, onLink})
    },
    async showStory(id) {
      const story = await answerAsTold(
        'stories',
        'showStory',
        [id],
        placeholderStories.find(known => known.id === id),
      )
      // An unknown id refuses the promise, and the reader stays as it was.
      if (!story) throw new Error(`There is no story ${id}`)
      reader.tellAll(story)
    },
    closeReader() {
      recordCall('stories', 'closeReader')
      reader.tellAll(null)
    },
  }
  insides.set(manager, inside)
  return manager
}

/**
 * The click's subscribers hear of it before the story opens. `showStory` doesn't tell them.
 */
export function clickStory(manager: StoryManager, story: PlaceholderStory) {
  recordCall('stories', 'clickStory', story.id)
  insides.get(manager)?.tellOfClick()
  reader.tellAll(story)
}

/**
 * Until a handler is set, a tap on a link does nothing.
 */
export const clickLink = (manager: StoryManager, url: string) => insides.get(manager)?.onLink?.({data: {url}})

export const userOf = (manager: StoryManager) => insides.get(manager)?.userId
