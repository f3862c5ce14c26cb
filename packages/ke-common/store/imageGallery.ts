import {combineReducers, createAction, createReducer} from '@reduxjs/toolkit'
import type {RootState} from './types'

declare module './types' {
  interface RootState {
    chat: {imageGallery: ImageGalleryState}
  }
}

export interface GalleryPicture {
  url: string
  width?: number
  height?: number
}

/** The one photo gallery that any screen can open over the whole app. */
export interface ImageGalleryState {
  isVisible: boolean
  urls: GalleryPicture[]
  initialIndex: number
}

export const SET_IMAGE_GALLERY = 'SET_IMAGE_GALLERY'
export const CLOSE_IMAGE_GALLERY = 'CLOSE_IMAGE_GALLERY'

export const setImageGallery = createAction<ImageGalleryState>(SET_IMAGE_GALLERY)
export const closeImageGallery = createAction(CLOSE_IMAGE_GALLERY)

/** Opens the tapped picture among the others of its message, or alone when the message has no album. */
export function openImageGallery(tappedUrl: string, album: GalleryPicture[] = []) {
  const urls = album.length ? album : [{url: tappedUrl}]
  const initialIndex = Math.max(
    0,
    urls.findIndex(({url}) => url === tappedUrl),
  )
  return setImageGallery({isVisible: true, urls, initialIndex})
}

const CLOSED: ImageGalleryState = {isVisible: false, urls: [], initialIndex: 0}

const imageGallery = createReducer(CLOSED, on =>
  on
    .addCase(setImageGallery, (_, {payload}) => payload)
    .addCase(closeImageGallery, gallery => ({...gallery, isVisible: false})),
)

/** Stands under the store's key `chat`. */
export const chatReducer = combineReducers({imageGallery})

export const getImageGallery = (state: RootState) => state.chat.imageGallery
