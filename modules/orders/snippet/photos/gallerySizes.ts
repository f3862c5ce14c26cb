import {ORDER_SNIPPET_HORIZONTAL_PADDING} from '../body/layout'

const NEW_SNIPPET_PREVIEW_ASPECT_RATIO = 0.45

export const SNIPPET_GALLERY_GAP = 2

/** Of each of so many photos, in a card as wide as the window. */
export const tileSize = (windowWidth: number, tiles: number) => ({
  width: (windowWidth - 2 * ORDER_SNIPPET_HORIZONTAL_PADDING - (tiles - 1) * SNIPPET_GALLERY_GAP) / tiles,
  height: Math.round(windowWidth * NEW_SNIPPET_PREVIEW_ASPECT_RATIO),
})
