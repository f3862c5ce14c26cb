import {createListeners} from '../phone/listeners'
import {answerAsTold, recordCall} from '../recorder'
import type {StoryManager, StoryManagerOptions} from './contract'

const tellOfClick = new WeakMap<StoryManager, () => void>()

export function createStoryManager({apiKey: _, ...options}: StoryManagerOptions): StoryManager {
  recordCall('stories', 'createManager', options)
  const clicks = createListeners<void>()
  const manager: StoryManager = {
    placeholders: options.placeholders,
    setSoundOn: isOn => recordCall('stories', 'setSoundOn', isOn),
    onStoryClick: clicks.add,
    setLinkHandler: () => recordCall('stories', 'setLinkHandler'),
    showStory: id => answerAsTold('stories', 'showStory', [id], undefined),
    closeReader: () => recordCall('stories', 'closeReader'),
  }
  tellOfClick.set(manager, clicks.tellAll)
  return manager
}

/** What the list does at a tap: it has only the manager. */
export function clickStory(manager: StoryManager, id: string) {
  recordCall('stories', 'clickStory', id)
  tellOfClick.get(manager)?.()
}
