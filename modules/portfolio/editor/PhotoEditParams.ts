import type {PortfolioPhotoItem} from '../data/records'

export interface PhotoEditParams {
  /** One stored photo, or new ones with local ids. */
  photos: PortfolioPhotoItem[]
  /** With "portfolio_editing" Save sends the photo's changes; otherwise it uploads the photos. */
  from_page?: 'portfolio_editing' | 'portfolio_loading' | 'review_loading'
  /**
   * Gets the saved photos, or none when the photo is to be deleted. With `isLeavingForNewAlbum` their changes are not
   * saved yet. `closeEditor` closes this editor, and only while it is on top. The editor's buttons do nothing until a
   * returned promise has ended. Another function starts an open editor afresh.
   */
  onSubmit(photos: PortfolioPhotoItem[], isLeavingForNewAlbum: boolean, closeEditor: () => void): unknown
  /** False shows the photo alone. */
  editEnabled?: boolean
  deleteEnabled?: boolean
  /** Without it the trash button doesn't ask. */
  deleteAlertConfig?: {title: string; message: string}
  isCreatingNewAlbumAllowed?: boolean
  skipPservicesCheckOnSubmit?: boolean
}
