/*
 * Provides the `portfolio` slice of the store, a reducer that returns its state as it came,
 * starting from unknown loading states.
 */
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {RootState} from '@vandro/ke-common/store/types'

declare module '@vandro/ke-common/store/types' {
  // Adds the slice to the shared state type. Its keys come from the constant below, so a key added
  // there is typed here too.
  interface RootState {
    portfolio: Record<keyof typeof NOTHING_LOADED, LoadingState>
  }
}

const NOTHING_LOADED = {
  albumPfileSortLoadingState: LoadingState.UNKNOWN,
  albumPfileLinkLoadingState: LoadingState.UNKNOWN,
  albumLoadingState: LoadingState.UNKNOWN,
}

// notReady: nothing changes it until the portfolio is there.
export const portfolio = (state: RootState['portfolio'] = NOTHING_LOADED) => state
