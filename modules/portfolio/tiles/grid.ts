import {getImageSource} from '@vandro/utils'
import {useWindowDimensions} from 'react-native'
import type {FilePart} from '~/platform/http/contract'
import {scaledPhoto} from '~/shared/ui/uikit-rke/pictures/StoredPhoto'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'

export const GALLERY_NUM_COLUMNS = 3
export const INITIAL_ITEMS_TO_RENDER = 20
/** The gap to the left of and above every tile. */
export const GALLERY_GRID_MARGIN = 4

/** What a tile reads of a photo of the portfolio or of a review. */
export interface TilePhoto {
  selected?: boolean
  host?: string | null
  original?: string | null
  title?: string | null
  uriFile?: FilePart
}

const sideIn = (windowWidth: number, margin: number) =>
  (windowWidth - (GALLERY_NUM_COLUMNS + 1) * margin) / GALLERY_NUM_COLUMNS

/** In which size pictures are asked for. It stays, or each turn of the phone would load them anew. */
export const getGridImageSize = (margin = GALLERY_GRID_MARGIN) => sideIn(CONSTRAINTS.WINDOW_WIDTH, margin)

/** Three tiles fill the window, also after the phone was turned or folded. */
export const useTileSide = (margin = GALLERY_GRID_MARGIN) => sideIn(useWindowDimensions().width, margin)

/** A stored photo, which the picture host scales to the height of `size` points. */
export const getImagePreviewSource = (
  host: TilePhoto['host'],
  original: TilePhoto['original'],
  size: number,
  name?: string | null,
): FilePart => ({
  uri: scaledPhoto(getImageSource(host, original).uri, size),
  name: name || 'file.jpg',
  type: 'image/jpg',
})

export const getImagePreview = ({host, original, title, uriFile}: TilePhoto, margin?: number) =>
  original ? getImagePreviewSource(host, original, getGridImageSize(margin), title) : uriFile
