import type {PhotoEditParams} from './editor/PhotoEditParams'
import type {ServiceChoiceProps} from './editor/SuggestModalPortal'

export interface PhotoSelectionParams {
  /** Gets the ids in the order in which they were chosen. */
  onSubmit(photosIds: number[]): void
  initialSelectedPhotosIds?: number[]
  limit?: number
}

export interface AlbumParams {
  /** Null for a new album, which will hold `photosIds`. */
  albumId: string | null
  photosIds?: number[]
}

declare module '@vandro/rke-navigation/routeParams' {
  interface RouteParams {
    portfolioPhotoEdit: PhotoEditParams
    portfolioAlbum: AlbumParams
    photoSelection: PhotoSelectionParams
    portfolioReviewImages: {orderId: string}
  }
  interface PortalPayloads {
    SuggestModalScreen: ServiceChoiceProps
  }
}
