import {lazy} from 'react'

/** The pages of the gallery by their name in its address: `/?gallery=buttons`. */
export const GALLERY_PAGES = {
  colors: lazy(() => import('./pages/ColorsPage')),
  typography: lazy(() => import('./pages/TypographyPage')),
  toasts: lazy(() => import('./pages/ToastsPage')),
  photoGallery: lazy(() => import('./pages/PhotoGalleryPage')),
  manyRows: lazy(() => import('./pages/ManyRowsPage')),
  buttons: lazy(() => import('./pages/ButtonsPage')),
  icons: lazy(() => import('./pages/IconsPage')),
  pictures: lazy(() => import('./pages/PicturesPage')),
  labels: lazy(() => import('./pages/LabelsPage')),
  blocks: lazy(() => import('./pages/BlocksPage')),
  motion: lazy(() => import('./pages/MotionPage')),
  markdown: lazy(() => import('./pages/MarkdownPage')),
  inputs: lazy(() => import('./pages/InputsPage')),
  inputKinds: lazy(() => import('./pages/InputKindsPage')),
  toggles: lazy(() => import('./pages/TogglesPage')),
  chips: lazy(() => import('./pages/ChipsPage')),
  dateAndTime: lazy(() => import('./pages/DateAndTimePage')),
  suggest: lazy(() => import('./pages/SuggestPage')),
  rowsAndMarks: lazy(() => import('./pages/RowsAndMarksPage')),
  sheets: lazy(() => import('./pages/SheetsPage')),
  snappingSheets: lazy(() => import('./pages/SnappingSheetsPage')),
  popups: lazy(() => import('./pages/PopupsPage')),
  avatars: lazy(() => import('./pages/AvatarsPage')),
  attachments: lazy(() => import('./pages/AttachmentsPage')),
}
