import type {ComponentType, ReactNode} from 'react'
import type {StoriesAppearance} from './appearance'

export type * from './appearance'

export interface Stories {
  createManager(options: StoryManagerOptions): StoryManager
}

export interface StoryManagerOptions {
  apiKey: string
  userId: string
  tags: string[]
  /** Texts for the "%name%" places of the stories. */
  placeholders: Record<string, string>
  lang: string
}

export interface StoryManager {
  readonly placeholders: Record<string, string>
  setSoundOn(isOn: boolean): void
  /** The specialist taps a story of the list. Returns what ends the subscription. */
  onStoryClick(listener: () => void): () => void
  /** Takes the place of the SDK's own opening of links. */
  setLinkHandler(handler: StoryLinkHandler): void
  /** Refused when the story can't be loaded. */
  showStory(id: string, appearance: StoriesAppearance): Promise<void>
  closeReader(): void
}

export type StoryLinkHandler = (link: {data: {url: string | null}}) => void

export interface Story {
  id: string
  title: string
  titleColor: string
  backgroundColor: string
  /** A file on the phone. */
  coverImagePath?: string
  aspectRatio: number
  opened: boolean
}

export type StoriesList = ComponentType<StoriesListProps>

interface StoriesListProps {
  manager: StoryManager
  appearance: StoriesAppearance
  onLoadEnd(result: StoriesLoadResult): void
  /** The list itself takes the tap on what this draws. */
  renderStory(item: StoryItem): ReactNode
  /** Handed out once. */
  onViewModel(viewModel: StoriesViewModel): void
}

export interface StoriesLoadResult {
  defaultListLength: number
  favoriteListLength: number
}

export interface StoryItem {
  story: Story
  isFirstItem: boolean
  isLastItem: boolean
}

export interface StoriesViewModel {
  /** Loads the feed again. */
  reload(): void
}
