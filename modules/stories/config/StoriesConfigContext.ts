import {noop} from '@vandro/utils'
import {createContext, type RefObject, use, useEffect} from 'react'
import type {StoriesViewModel} from '~/platform/stories/contract'
import type {StoriesConfig} from './getInAppStoryConfig'

export const StoriesConfigContext = createContext<{storiesAvailable: boolean; config?: StoriesConfig}>({
  storiesAvailable: false,
})

/** Apart from the configuration, so that the board, which only asks for reloads, is not drawn again by them. */
export const StoriesReloadContext = createContext<() => void>(noop)

export const useInAppStoriesConfigs = () => use(StoriesConfigContext).config

export const useInAppStoriesAvailable = () => use(StoriesConfigContext).storiesAvailable

/** What it gives builds the configuration anew, and with it the feed. */
export const useIASReloader = () => use(StoriesReloadContext)

export function useIASReloadListener(viewModel: RefObject<StoriesViewModel | undefined>) {
  const config = useInAppStoriesConfigs()
  useEffect(() => {
    if (config) viewModel.current?.reload()
  }, [config, viewModel])
}
