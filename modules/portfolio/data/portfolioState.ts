/*
 * Keeps the loaded gallery and the progress of photo and album work in two Redux slices, and adds
 * their types to the shared `RootState`. A slice field has its own action, and the payload becomes
 * the field's new value. Nothing is computed or merged here, so the senders decide what is stored
 * and must lower the flags they raise.
 */
import {combineReducers, createAction, type Reducer} from '@reduxjs/toolkit'
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import type {PortfolioGalleryData} from './records'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    currentProfile: {
      /** Null before the first load that succeeds. */
      profileGalleryPhotos: PortfolioGalleryData | null
      /** The list is being loaded. */
      galleryIsUploading: boolean
      /**
       * `whileUploading` raises it for a single upload or edit and lowers it on failure too.
       */
      editedPhotoIsUploading: boolean
    }
    portfolio: {
      albumPfileSortLoadingState: LoadingState
      albumPfileLinkLoadingState: LoadingState
      /** Shared by creating, renaming and deleting. */
      albumLoadingState: LoadingState
    }
  }
}

export const gotProfileGalleryPhotos = createAction<PortfolioGalleryData | null>('GOT_PROFILE_GALLERY_PHOTOS')
export const setGalleryIsUploading = createAction<boolean>('PROFILE_GALLERY_IS_UPLOADING')
export const setEditedPhotoIsUploading = createAction<boolean>('EDITED_PHOTO_IS_UPLOADING')
export const setAlbumPfileSortLoadingState = createAction<LoadingState>('SET_ALBUM_PFILE_SORT_LOADING_STATE')
export const setAlbumPfileLinkLoadingState = createAction<LoadingState>('SET_ALBUM_PFILE_LINK_LOADING_STATE')
export const setAlbumLoadingState = createAction<LoadingState>('SET_ALBUM_LOADING_STATE')

/**
 * Makes a reducer that swaps its value for the payload of the matching action and otherwise
 * returns the same reference. A partial change must therefore be spread over the old value first,
 * as `changeShownGallery` does. `NoInfer` leaves `Value` to the action, so an initial `null` can't
 * narrow it.
 */
const setBy =
  <Value>(
    setter: {match(action: unknown): action is {payload: Value}},
    initial: NoInfer<Value>,
  ): Reducer<Value> =>
  (value = initial, action) =>
    setter.match(action) ? action.payload : value

export const currentProfile = combineReducers({
  profileGalleryPhotos: setBy(gotProfileGalleryPhotos, null),
  galleryIsUploading: setBy(setGalleryIsUploading, false),
  editedPhotoIsUploading: setBy(setEditedPhotoIsUploading, false),
})

export const portfolio = combineReducers({
  albumPfileSortLoadingState: setBy(setAlbumPfileSortLoadingState, LoadingState.UNKNOWN),
  albumPfileLinkLoadingState: setBy(setAlbumPfileLinkLoadingState, LoadingState.UNKNOWN),
  albumLoadingState: setBy(setAlbumLoadingState, LoadingState.UNKNOWN),
})
