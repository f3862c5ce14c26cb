import {useIsMounted, useMount, usePersistCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useRetriedSave} from '@vandro/ke-common/saving/useRetriedSave'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {LogTags, logger} from '@vandro/ke-logger'
import {useRkeNavigation} from '@vandro/rke-navigation'
import {useRef, useState} from 'react'
import {keyboard} from '~/platform/keyboard'
import {showAlert, showToast} from '~/shared/ui/uikit'
import {handlePressAddNewAlbum} from '../albums/handlePressAddNewAlbum'
import {
  galleryReload,
  loadProfileGalleryPhotos,
  logFailure,
  PORTFOLIO_LOG_TAGS,
  savePhoto,
} from '../data/photoThunks'
import {type PortfolioPhotoItem, photoSubject} from '../data/records'
import {getEditedPhotoIsUploading} from '../data/selectors'
import {
  convertPhotosDataToPhotoEditingAnalytics,
  convertPortfolioPhotoItemToAnalyticsData,
  PortfolioAnalytics,
} from '../portfolioAnalytics'
import {EmtyServicesToast} from './EmtyServicesToast'
import type {PhotoEditParams} from './PhotoEditParams'
import type {EditedPhotos} from './useEditedPhotos'
import {usePhotoUploads} from './usePhotoUploads'

const SERVICES_TOAST_DURATION = 5000

export const editingAnalytics = (first: PortfolioPhotoItem | undefined, count: number) => ({
  portfolio_file_type: 'image' as const,
  ...convertPhotosDataToPhotoEditingAnalytics(first?.id, count),
})

/** The three ways in which the editor hands its photos to its opener: Save, deletion, and leaving for a new album. */
export function useEditorActions(params: PhotoEditParams, edited: EditedPhotos) {
  const {onSubmit, from_page, deleteAlertConfig, skipPservicesCheckOnSubmit} = params
  const {photos, hasChanges} = edited
  const [first] = photos
  const firstPhotoAnalytics = {portfolio_file_type: 'image' as const, pfile_id: first?.id ?? 0}

  const dispatch = useAppDispatch()
  const navigation = useRkeNavigation()
  const isMounted = useIsMounted()
  const isOpenerSaving = useAppSelector(getEditedPhotoIsUploading)
  const [hasServicesError, setHasServicesError] = useState(false)
  const {uploadPhoto, uploadAll, hasSentAny} = usePhotoUploads(edited)

  // The route outlives an editor that was started afresh for another photo.
  const isOnTop = () => isMounted() && navigation.isFocused()
  const closeEditor = () => {
    if (isOnTop()) navigation.goBack()
  }

  /** Tells, when the last Save or deletion has ended, whether it reached the opener. */
  const lastSubmit = useRef(Promise.resolve(false))
  const [submit, isSubmitting] = useRetriedSave(
    async (
      /** For an editor that opens during the save, see `useSentValue`. */
      _photos: PortfolioPhotoItem[] | undefined,
      prepare: () => Promise<PortfolioPhotoItem[]>,
    ) => {
      const submission = prepare().then(saved => onSubmit(saved, false, closeEditor))
      lastSubmit.current = submission.then(
        () => true,
        () => false,
      )
      await submission.catch(error => {
        // Each of several photos shows its own failure, as long as somebody sees them.
        if (photos.length === 1 || !isOnTop()) throw error
      })
    },
    from_page === 'portfolio_editing' && first ? photoSubject(first.id) : undefined,
    {reload: () => dispatch(galleryReload())},
  )

  // Photos that reached the server before the editor was left would be missing in the gallery, and be added again.
  useMount(() => {
    const account = watchAccount()
    async function showUploadedPhotos() {
      const isUnknownToOpener = !(await lastSubmit.current) && (await hasSentAny())
      if (isUnknownToOpener && account.isCurrent()) await dispatch(loadProfileGalleryPhotos())
    }
    return () => void showUploadedPhotos()
  })

  function save() {
    // A screen that is sliding away still takes presses.
    if (isOpenerSaving || !isOnTop()) return
    if (first && !first.pservices?.length && !skipPservicesCheckOnSubmit) {
      setHasServicesError(true)
      showToast(<EmtyServicesToast />, {design: 'danger', duration: SERVICES_TOAST_DURATION})
      PortfolioAnalytics.PortfolioFileEditingSaveError(firstPhotoAnalytics)
      return
    }
    keyboard.dismiss()
    submit(photos, from_page === 'portfolio_editing' ? () => saveChanges(photos, dispatch) : uploadAll)
  }

  const askToDelete = usePersistCallback(() => {
    if (!first) {
      logger.error({tags: PORTFOLIO_LOG_TAGS}, `${LogTags.Portfolio} Missing photo in onDeleteHandler.`)
      return
    }
    if (isSubmitting || !isOnTop()) return
    PortfolioAnalytics.PortfolioFileEditingDelete(editingAnalytics(first, params.photos.length))

    function confirm() {
      if (!isOnTop()) return
      submit(undefined, async () => {
        PortfolioAnalytics.PortfolioFileEditingDeleteConfirm(firstPhotoAnalytics)
        return []
      })
    }
    if (deleteAlertConfig)
      showAlert({...deleteAlertConfig, positiveButtonText: 'Удалить', onPressPositiveButton: confirm})
    else confirm()
  })

  // The album menu calls it a turn after it has handed over its ticks, which must be among the changes.
  const createAlbum = usePersistCallback(() => {
    if (hasChanges) onSubmit(photos, true, closeEditor)
    PortfolioAnalytics.PortfolioAlbumCreate({current_page: 'image'})
    handlePressAddNewAlbum({initialSelectedPhotosIds: [first?.id ?? 0]})
  })

  function retryUpload(position: number) {
    const photo = photos[position]
    if (photo) void uploadPhoto(photo)
  }

  return {
    save,
    isSaving: isSubmitting || isOpenerSaving,
    askToDelete,
    createAlbum,
    retryUpload,
    hasServicesError,
    clearServicesError: () => setHasServicesError(false),
  }
}

/** Sends the description and the services. The opener changes the albums. */
async function saveChanges(photos: PortfolioPhotoItem[], dispatch: AppDispatch) {
  const [photo] = photos
  if (!photo) throw new Error('There is no photo to save')
  try {
    await dispatch(savePhoto(photo))
  } catch (error) {
    logFailure(error, 'Не удалось отредактировать фото')
    throw error
  }
  PortfolioAnalytics.PortfolioFileSavingSuccess(convertPortfolioPhotoItemToAnalyticsData(photo))
  return photos
}
