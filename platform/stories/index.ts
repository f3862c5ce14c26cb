/*
 * Bundles the story manager's factory into the object that `Stories` describes.
 */
import type {Stories} from './contract'
import {createStoryManager} from './createStoryManager'

export {StoriesList} from './StoriesList'

export const stories: Stories = {createManager: createStoryManager}
