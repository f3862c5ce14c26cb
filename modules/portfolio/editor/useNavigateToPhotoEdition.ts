import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getPhotoAlbumLinksDiff} from '../albums/getPhotoAlbumLinksDiff'
import {changePfileLinks, confirmed} from '../data/albumThunks'
import {deletePhotos, editProfileGalleryPhoto, loadProfileGalleryPhotos} from '../data/photoThunks'
import type {PortfolioPhotoItem} from '../data/records'
import {getAlbums} from '../data/selectors'
import {PHOTO_DELETION_ALERT_CONFIG} from './deletionAlert'

/** Gives what opens a stored photo in the editor, and carries out what the editor hands back. */
export function useNavigateToPhotoEdition() {
  const dispatch = useAppDispatch()
  const reload = () => void dispatch(loadProfileGalleryPhotos())

  // Against the albums of the moment of saving: they may have changed while the editor was open.
  const linkAlbums = (photo: PortfolioPhotoItem) =>
    dispatch((_, getState) => {
      const links = getPhotoAlbumLinksDiff({albums: getAlbums(getState()), photo})
      void dispatch(confirmed(changePfileLinks({links})))
    })

  return (opened: PortfolioPhotoItem) =>
    rkeNavigation.goTo(NAVIGATION.PortfolioPhotoEdit, {
      photos: [opened],
      from_page: 'portfolio_editing',
      isCreatingNewAlbumAllowed: true,
      deleteEnabled: true,
      deleteAlertConfig: PHOTO_DELETION_ALERT_CONFIG,
      async onSubmit([photo], isLeavingForNewAlbum, closeEditor) {
        if (!photo) {
          const onDeleted = () => {
            reload()
            closeEditor()
          }
          return dispatch(deletePhotos([opened.id], onDeleted))
        }
        linkAlbums(photo)
        closeEditor()
        // On this way out the editor has not saved the description and the services.
        if (isLeavingForNewAlbum) return dispatch(editProfileGalleryPhoto(photo, reload))
      },
    })
}
