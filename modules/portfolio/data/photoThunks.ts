import {type Attempt, accountAtom, createAttempts, watchAccount} from '@vandro/ke-common/account/accountState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {hasSession} from '@vandro/ke-common/store/hasSession'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {createManageablePromise, getImageSource, type ManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {
  deleteGalleryPhotos,
  editGalleryPhoto,
  fetchProfileGalleryPhotos,
  sendGalleryPhoto,
} from './photoRequests'
import {gotProfileGalleryPhotos, setEditedPhotoIsUploading, setGalleryIsUploading} from './portfolioState'
import {PHOTO_ITEM_DEFAULT, type PortfolioGalleryData, type PortfolioPhotoItem, photoSubject} from './records'

export const PORTFOLIO_LOG_TAGS = [DomainEnum.KE_PROFILE, DomainEnum.KE_PROFILE_PORTFOLIO]

export const logFailure = (error: unknown, text: string) =>
  chooseErrorLogLevel({error, tags: PORTFOLIO_LOG_TAGS}, `${LogTags.Portfolio} ${text}`)

export async function fetchGallery(): Promise<PortfolioGalleryData> {
  const {categories, pfiles, albums} = await fetchProfileGalleryPhotos()
  const {type, name} = PHOTO_ITEM_DEFAULT
  return {
    categories,
    pfiles: pfiles.map(photo => ({
      ...photo,
      uriFile: {...getImageSource(photo.host, photo.original), type, name},
    })),
    albums: albums.map(album => ({...album, id: String(album.id)})),
  }
}

const loads = createAttempts()

/** Loads that overlap end together, with the newest of them. */
const overlapAtom = accountAtom<{end: ManageablePromise<void>; hasFlag: boolean} | null>(null)

/** Whether the last load has failed. If the store is empty, there may still be photos on the server. */
export const hasGalleryLoadFailedAtom = accountAtom(false)

/** Never fails. When its promise ends, the store holds the newest answer, unless that load failed. */
export const loadProfileGalleryPhotos =
  (onLoad?: (gallery: PortfolioGalleryData) => void, withFlag = true): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await hasSession(dispatch))) return
    const atoms = getDefaultStore()
    const attempt = loads.begin()
    const earlier = atoms.get(overlapAtom)
    const end = earlier?.end ?? createManageablePromise()
    const hasFlag = withFlag || Boolean(earlier?.hasFlag)
    atoms.set(overlapAtom, {end, hasFlag})
    if (withFlag) dispatch(setGalleryIsUploading(true))

    async function load() {
      try {
        const gallery = await fetchGallery()
        if (!attempt.isCurrent()) return
        onLoad?.(gallery)
        dispatch(gotProfileGalleryPhotos(gallery))
        atoms.set(hasGalleryLoadFailedAtom, false)
      } catch (error) {
        logFailure(error, 'Не удалось загрузить фотографии галереи профиля')
        const reload = () => void dispatch(loadProfileGalleryPhotos(onLoad, withFlag))
        if (!attempt.isCurrent()) return
        atoms.set(hasGalleryLoadFailedAtom, true)
        dispatch(showReloadAlert(error, reload))
      }
    }

    void load().then(() => {
      if (attempt.isCurrent()) {
        atoms.set(overlapAtom, null)
        if (hasFlag) dispatch(setGalleryIsUploading(false))
      }
      // A newer load goes on with the same wait. A log-out has ended it.
      if (atoms.get(overlapAtom)?.end !== end) end.res()
    })
    await end.promise
  }

/** Waits for the load that a change has just asked for. Never fails, and ends at once when none is under way. */
export const galleryReload = (): AppThunk<Promise<void>> => async dispatch => {
  // The load asks the same before it begins.
  if (await hasSession(dispatch)) await getDefaultStore().get(overlapAtom)?.end.promise
}

/** Never fails: it offers to try again, unless the `attempt` is over by then. */
function retriedChange<Result>(
  failureText: string,
  send: (dispatch: AppDispatch) => Promise<Result>,
  onDone?: (result: Result) => void,
  attempt: Attempt = watchAccount(),
): AppThunk<Promise<void>> {
  return async function change(dispatch) {
    try {
      onDone?.(await send(dispatch))
    } catch (error) {
      logFailure(error, failureText)
      if (!attempt.isCurrent()) return
      const onPressRetry = () => attempt.isCurrent() && void dispatch(change)
      dispatch(showRetryAlert({error, title: failureText, message: 'Попробовать ещё раз?', onPressRetry}))
    }
  }
}

const whileUploading =
  <Result>(send: () => Promise<Result>) =>
  (dispatch: AppDispatch) => {
    dispatch(setEditedPhotoIsUploading(true))
    return send().finally(() => dispatch(setEditedPhotoIsUploading(false)))
  }

/** Shows a saved change at once: the load after it may fail. */
export const changeShownGallery =
  (change: (gallery: PortfolioGalleryData) => Partial<PortfolioGalleryData>): AppThunk =>
  (dispatch, getState) => {
    const shown = getState().currentProfile.profileGalleryPhotos
    if (shown) dispatch(gotProfileGalleryPhotos({...shown, ...change(shown)}))
  }

/** Saves the description and the services. Fails when they have not been saved. */
export const savePhoto =
  (photo: PortfolioPhotoItem): AppThunk<Promise<void>> =>
  async dispatch => {
    await editGalleryPhoto(photo)
    const {id, title, pservices} = photo
    dispatch(
      changeShownGallery(({pfiles}) => ({
        pfiles: pfiles.map(shown => (shown.id === id ? {...shown, title, pservices} : shown)),
      })),
    )
  }

type PhotoCallback = (photo: PortfolioPhotoItem) => void

/** No screen reaches it: the editor sends its photos by `usePhotoUploads`. */
export const uploadProfileGalleryPhoto = (photo: PortfolioPhotoItem, onDone?: PhotoCallback) =>
  retriedChange(
    'Не удалось загрузить фото',
    whileUploading(() => sendGalleryPhoto(photo)),
    id => {
      const {albumIds, ...uploaded} = photo
      onDone?.({...uploaded, id: id ?? 0})
    },
  )

export const editProfileGalleryPhoto = (photo: PortfolioPhotoItem, onDone?: PhotoCallback) =>
  retriedChange(
    'Не удалось отредактировать фото',
    dispatch => whileUploading(() => dispatch(savePhoto(photo)))(dispatch),
    () => onDone?.(photo),
    // The photo may have been edited anew, and that would be undone.
    savesOf(photoSubject(photo.id)).join(),
  )

/** Tells after a deletion without an answer whether only the answer was lost. */
const areGone = (ids: number[]) =>
  fetchProfileGalleryPhotos().then(
    ({pfiles}) => !pfiles.some(({id}) => ids.includes(id)),
    () => false,
  )

export const deletePhotos =
  (ids: number[], onDone?: () => void): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!(await hasSession(dispatch))) return
    await dispatch(
      retriedChange(
        'Не удалось удалить фото',
        () =>
          deleteGalleryPhotos(ids).catch(async error => {
            if (!(await areGone(ids))) throw error
          }),
        () => {
          dispatch(changeShownGallery(({pfiles}) => ({pfiles: pfiles.filter(({id}) => !ids.includes(id))})))
          onDone?.()
        },
      ),
    )
  }
