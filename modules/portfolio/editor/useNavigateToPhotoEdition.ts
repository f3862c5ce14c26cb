import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {deletePhotos, editProfileGalleryPhoto, loadProfileGalleryPhotos} from '../data/photoThunks'
import type {PortfolioPhotoItem} from '../data/records'
import {editStoredPhoto, saveAlbumsOf} from './storedPhoto'

/** Gives what opens an album's photo in the editor, and carries out what the editor hands back. */
export function useNavigateToPhotoEdition() {
  const dispatch = useAppDispatch()
  const reload = () => void dispatch(loadProfileGalleryPhotos())

  return (opened: PortfolioPhotoItem) =>
    editStoredPhoto(opened, async ([photo], isLeavingForNewAlbum, closeEditor) => {
      if (!photo) {
        const onDeleted = () => {
          reload()
          closeEditor()
        }
        return dispatch(deletePhotos([opened.id], onDeleted))
      }
      const linking = dispatch(saveAlbumsOf(photo))
      closeEditor()
      // On this way out the editor has not saved the description and the services.
      if (isLeavingForNewAlbum) return dispatch(editProfileGalleryPhoto(photo, reload))
      // A failed link change reloads nothing, and the next edit would send the old description back.
      if (!(await linking)) reload()
    })
}
