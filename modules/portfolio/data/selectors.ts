/*
 * Reads the gallery and its progress out of the store for components, which thus needn't know that
 * the gallery is null before a load.
 */
import type {RootState} from '@vandro/ke-common/store/types'

/**
 * One shared array keeps the reference equal between calls. A new `[]` would re-render subscribers
 * after unrelated actions.
 */
const NOTHING: never[] = []

const getGallery = (state: RootState) => state.currentProfile.profileGalleryPhotos

export const getAlbums = (state: RootState) => getGallery(state)?.albums ?? NOTHING
export const getPhotos = (state: RootState) => getGallery(state)?.pfiles ?? NOTHING

/**
 * Gives undefined for a null id or while no gallery is loaded.
 */
export const createAlbumByIdGetter = (albumId: string | null | undefined) => (state: RootState) =>
  getAlbums(state).find(({id}) => id === albumId)

export const getIsPortfolioLoading = (state: RootState) => state.currentProfile.galleryIsUploading
export const getEditedPhotoIsUploading = (state: RootState) => state.currentProfile.editedPhotoIsUploading

/** Of the sorting, see `setAlbumPfileSortLoadingState`. */
export const getAlbumPfileLoadingState = (state: RootState) => state.portfolio.albumPfileSortLoadingState
export const getAlbumPfileLinkLoadingState = (state: RootState) => state.portfolio.albumPfileLinkLoadingState
export const getAlbumLoadingState = (state: RootState) => state.portfolio.albumLoadingState

/** Albums are on for every specialist. */
export const getIsPorfolioAlbumsAvailable = () => true
