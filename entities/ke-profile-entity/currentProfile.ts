import type {RootState} from '@vandro/ke-common/store/types'

declare module '@vandro/ke-common/store/types' {
  interface RootState {
    /** The photos of the portfolio. */
    currentProfile: {
      profileGalleryPhotos: unknown
      galleryIsUploading: boolean
      editedPhotoIsUploading: boolean
    }
  }
}

const NO_PHOTOS = {profileGalleryPhotos: null, galleryIsUploading: false, editedPhotoIsUploading: false}

// notReady: nothing changes it until the portfolio is there.
export const currentProfile = (state: RootState['currentProfile'] = NO_PHOTOS) => state
