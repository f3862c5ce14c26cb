/*
 * Keeps in the store what the feed's loads have brought, so that it outlives the row that reported
 * it. When a load ends, InAppStoriesList writes the count and the fetched flag; its fade waits for
 * both, while useLinkedStory waits for the count alone. Each case replaces one field and copies
 * the rest.
 */
import {createAction, createReducer} from '@reduxjs/toolkit'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {RootState} from '@vandro/ke-common/store/types'

/**
 * Merges the slice's shape into the shared RootState for the type checker; this registers no
 * reducer.
 */
declare module '@vandro/ke-common/store/types' {
  interface RootState {
    iasStories: {
      // Nothing writes these three: placeholders and tags go straight to the SDK.
      placeholders: Record<string, string>
      tags: string[]
      dataLoadingState: LoadingState

      /** Of the last feed that was not empty. */
      storiesCount: number
      /**
       * Set after an empty load too, which the count alone can't tell from no load at all.
       */
      hasStoriesEverBeenFetched: boolean
    }
  }
}

const setIasPlaceholders = createAction<Record<string, string>>('SET_IAS_PLACEHOLDERS')
const setIasTags = createAction<string[]>('SET_IAS_TAGS')
const setIasDataLoadingState = createAction<LoadingState>('SET_IAS_DATA_LOADING_STATE')
export const setIasStoriesCount = createAction<number>('SET_IAS_STORIES_COUNT')
export const setStoriesHaveEverBeenFetched = createAction<boolean>('SET_STORIES_HAVE_EVER_BEEN_FETCHED')

export const iasStories = createReducer<RootState['iasStories']>(
  {
    placeholders: {},
    tags: [],
    dataLoadingState: LoadingState.UNKNOWN,
    storiesCount: 0,
    hasStoriesEverBeenFetched: false,
  },
  on =>
    on
      .addCase(setIasPlaceholders, (state, {payload}) => ({...state, placeholders: payload}))
      .addCase(setIasTags, (state, {payload}) => ({...state, tags: payload}))
      .addCase(setIasDataLoadingState, (state, {payload}) => ({...state, dataLoadingState: payload}))
      .addCase(setIasStoriesCount, (state, {payload}) => ({...state, storiesCount: payload}))
      .addCase(setStoriesHaveEverBeenFetched, (state, {payload}) => ({
        ...state,
        hasStoriesEverBeenFetched: payload,
      })),
)

/** @unreached */
export const getIasStories = (state: RootState) => state.iasStories
/** @unreached */
export const getStoriesServiceDataLoadingState = (state: RootState) => state.iasStories.dataLoadingState
export const getStoriesServiceStoriesCount = (state: RootState) => state.iasStories.storiesCount
export const getHasStoriesEverBeenFetched = (state: RootState) => state.iasStories.hasStoriesEverBeenFetched
/**
 * False before the first load, and also when the last non-empty feed held favourites alone:
 * lengths 0 and 2 store a count of 0.
 */
export const getIsStoriesVisible = (state: RootState) => state.iasStories.storiesCount !== 0
