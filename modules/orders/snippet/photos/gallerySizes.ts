import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {SNIPPET_CONTENT_WIDTH} from '../body/layout'

const NEW_SNIPPET_PREVIEW_ASPECT_RATIO = 0.45

export const SNIPPET_GALLERY_HEIGHT = Math.round(CONSTRAINTS.WINDOW_WIDTH * NEW_SNIPPET_PREVIEW_ASPECT_RATIO)
export const SNIPPET_GALLERY_GAP = 2

export const tileWidth = (tiles: number) =>
  (SNIPPET_CONTENT_WIDTH - (tiles - 1) * SNIPPET_GALLERY_GAP) / tiles
