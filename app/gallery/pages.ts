import {lazy} from 'react'

/** The pages of the gallery by their name in its address: `/?gallery=buttons`. */
export const GALLERY_PAGES = {
  colors: lazy(() => import('./pages/ColorsPage')),
  typography: lazy(() => import('./pages/TypographyPage')),
  toasts: lazy(() => import('./pages/ToastsPage')),
  buttons: lazy(() => import('./pages/ButtonsPage')),
}
