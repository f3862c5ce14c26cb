import {lazy} from 'react'

/** The pages of the gallery by their name in its address: `/?gallery=buttons`. */
export const GALLERY_PAGES = {
  buttons: lazy(() => import('./pages/ButtonsPage')),
}
