/*
 * Opens the photo editor from the gallery, for new files or for a stored photo, and handles what
 * it submits. New photos need just a message and a reload, while an edited one is sent to the
 * server from here, and one submitted as missing is deleted.
 */
import type {AppThunk} from '@vandro/ke-common/store/types'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import type {FilePart} from '~/platform/http/contract'
import {showToast} from '~/shared/ui/uikit'
import {deletePhotos, editProfileGalleryPhoto, loadProfileGalleryPhotos} from '../data/photoThunks'
import {newPhoto, type PortfolioPhotoItem} from '../data/records'
import {editStoredPhoto, saveAlbumsOf} from '../editor/storedPhoto'
import {convertPortfolioPhotoItemToAnalyticsData, PortfolioAnalytics} from '../portfolioAnalytics'

/** The editor uploads the files itself. */
export const openNewPhotos =
  (files: FilePart[]): AppThunk =>
  dispatch =>
    rkeNavigation.goTo(NAVIGATION.PortfolioPhotoEdit, {
      from_page: 'portfolio_loading',
      photos: files.map(newPhoto),
      isCreatingNewAlbumAllowed: false,
      // Only the number of submitted photos is used: 1 gives «Вы добавили фото», 3 gives «Вы
      // добавили 3 фото».
      onSubmit({length}, _isLeavingForNewAlbum, closeEditor) {
        showToast(`Вы добавили ${length === 1 ? '' : `${length} `}фото в анкету`, {design: 'update'})
        void dispatch(loadProfileGalleryPhotos())
        closeEditor()
      },
    })

export const openStoredPhoto =
  (photo: PortfolioPhotoItem): AppThunk =>
  dispatch => {
    const reload = () => void dispatch(loadProfileGalleryPhotos())

    editStoredPhoto(photo, ([edited], isLeavingForNewAlbum, closeEditor) => {
      // No photo in the submitted list means that it is to be deleted. The editor closes without
      // waiting for the request.
      if (!edited) {
        closeEditor()
        return dispatch(deletePhotos([photo.id], reload))
      }
      // Album links travel apart from the description and services, and the edit below does not
      // wait for them.
      void dispatch(saveAlbumsOf(edited))
      // The editor's Save has sent the same already; its way out to a new album hasn't.
      return dispatch(
        editProfileGalleryPhoto(edited, () => {
          PortfolioAnalytics.PortfolioFileSavingSuccess(convertPortfolioPhotoItemToAnalyticsData(edited))
          reload()
          // On the way to a new album the editor is not closed from here.
          if (!isLeavingForNewAlbum) closeEditor()
        }),
      )
    })
  }
