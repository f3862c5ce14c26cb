import {createListeners} from '../phone/listeners'
import type {PlaceholderStory} from './placeholderStories'

/** Tells which story the app's one reader is to show; null closes it. */
export const reader = createListeners<PlaceholderStory | null>()
