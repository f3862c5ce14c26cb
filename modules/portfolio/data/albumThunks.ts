import type {Action} from '@reduxjs/toolkit'
import {PerfKeysPorfolio} from '@vandro/analytics/performance'
import {
  withBlockingLoadingIndicator,
  withCustomUIErrorHandler,
  withErrorLogging,
  withPerformanceLogging,
  withThunkAfterAsync,
} from '@vandro/ke-common/actionWrappers'
import type {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {savesOf} from '@vandro/ke-common/saving/savesOf'
import {sendOnce} from '@vandro/ke-common/saving/sendOnce'
import {type SnackbarMessage, showError} from '@vandro/ke-common/store/snackbarQueue'
import type {AppThunk, RootState} from '@vandro/ke-common/store/types'
import {LogTags} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {PortfolioService, remapSortTypeFromGraphql} from './PortfolioService'
import {changeShownGallery, fetchGallery, loadProfileGalleryPhotos} from './photoThunks'
import {
  setAlbumLoadingState,
  setAlbumPfileLinkLoadingState,
  setAlbumPfileSortLoadingState,
} from './portfolioState'
import type {AlbumLinkChange, PfileAlbum} from './records'
import {
  createAlbumByIdGetter,
  getAlbumLoadingState,
  getAlbumPfileLinkLoadingState,
  getAlbumPfileLoadingState,
} from './selectors'

interface AlbumChange {
  name: string
  mark: 'ChangeAlbumPfileSort' | 'ChangeAlbumPfileLink' | 'CreateAlbum' | 'EditAlbum' | 'DeleteAlbum'
  /** Changes that share a loading state refuse each other. */
  loading: [set: (state: LoadingState) => Action, get: (root: RootState) => LoadingState]
  /** Tells of a failure; without a message it has the default text. */
  snackbar: Partial<SnackbarMessage>
  /** The gallery is loaded again without its loading flag. */
  reloadsQuietly?: boolean
}

const WHOLE_ALBUM: AlbumChange['loading'] = [setAlbumLoadingState, getAlbumLoadingState]

/**
 * Any answer, also "no success", starts a reload of the gallery, which nobody waits for. A failure is logged, shown and
 * handed on.
 */
function albumThunk<Args extends unknown[], Result>(
  {name, mark, loading, snackbar, reloadsQuietly}: AlbumChange,
  baseStep: (...args: Args) => AppThunk<Promise<Result>>,
) {
  const request = withPerformanceLogging(PerfKeysPorfolio[`${mark}Request`])<Args, Result>(baseStep)
  const exclusive = withBlockingLoadingIndicator(...loading)<Args, Result>(request)
  const reloading = withThunkAfterAsync(loadProfileGalleryPhotos(undefined, !reloadsQuietly))(exclusive)
  const logged = withErrorLogging(`${LogTags.Portfolio} ${name} error`)(reloading)
  const shown = withCustomUIErrorHandler(snackbar)(logged)
  return withPerformanceLogging(PerfKeysPorfolio[`${mark}CompleteLoad`])<Args, Result>(shown)
}

function getPrepId(step: string) {
  const prepId = getDefaultStore().get(profileIdAtom)
  if (!prepId) throw new Error(`Missing prepId in ${step}.`)
  return prepId
}

function successOf(answer: {success?: boolean | null; errorCode?: string | null} | null | undefined) {
  if (answer?.errorCode) throw new Error(answer.errorCode)
  return answer?.success === true
}

export const changeAlbumPfileSort = albumThunk(
  {
    name: 'changeAlbumPfileSort',
    mark: 'ChangeAlbumPfileSort',
    loading: [setAlbumPfileSortLoadingState, getAlbumPfileLoadingState],
    snackbar: {message: 'Не удалось поменять сортировку фотографий'},
  },
  (albumId: string, sortType: 'NEW' | 'OLD') => async (_dispatch, getState) => {
    const prepId = getPrepId('baseChangeAlbumPfileSort')
    const ids = createAlbumByIdGetter(albumId)(getState())?.pfileIds
    if (!ids) throw new Error('Missing album in baseChangeAlbumPfileSort.')
    // The server demands the places with every order, and heeds them only for one of the specialist's own.
    const relations = ids.map((id, position) => ({pfileId: String(id), sort: ids.length - position}))
    const answer = await PortfolioService.changeAlbumPfileSort({
      prepId,
      albumId,
      input: {sortType, relations},
    })
    return successOf(answer?.changeAlbumPfileSort)
  },
)

const toLinkInputs = ({albumId, pfileIdsToLink, pfileIdsToUnlink}: AlbumLinkChange) => [
  ...pfileIdsToLink.map(id => ({albumId, operation: 'ADD' as const, pfileId: String(id)})),
  ...pfileIdsToUnlink.map(id => ({albumId, operation: 'DELETE' as const, pfileId: String(id)})),
]

/** The bare request: it blocks no other change, shows no failure and reloads nothing. */
export async function sendLinkChanges(links: AlbumLinkChange[]) {
  const prepId = getPrepId('baseChangePfileLinks')
  const answer = await PortfolioService.changeAlbumPfileLink({prepId, links: links.flatMap(toLinkInputs)})
  return successOf(answer?.changeAlbumPfileLink)
}

export const changePfileLinks = albumThunk(
  {
    name: 'changePfileLinks',
    mark: 'ChangeAlbumPfileLink',
    loading: [setAlbumPfileLinkLoadingState, getAlbumPfileLinkLoadingState],
    // Also said when photos couldn't be taken out of an album. On top, because the gallery's album menu stays open after
    // a failure, and covers the bottom of the screen.
    snackbar: {message: 'Не удалось добавить фотографию в альбом', showOnTop: true},
  },
  ({links}: {links: AlbumLinkChange[]}) =>
    () =>
      sendLinkChanges(links),
)

async function sendAlbum(name: string, pfileIds: string[]): Promise<PfileAlbum> {
  const prepId = getPrepId('baseCreateAlbum')
  const answer = await PortfolioService.createAlbum({prepId, input: {name, pfileIds, sortType: 'NEW'}})
  const {errorCode, album} = answer?.createPfileAlbum ?? {}
  if (errorCode) throw new Error(errorCode)
  if (!album) throw new Error('Api unexpectedly returned empty album in baseCreateAlbum.')
  return {
    id: album.id,
    name: album.name,
    pfileIds: album.files?.map(({_id}) => Number(_id)) ?? [],
    sortType: remapSortTypeFromGraphql(album.sortType ?? 'NEW'),
    shareLink: album.shareLink,
    preview: album.preview?.url ?? '',
  }
}

const findAlbum = async (name: string, pfileIds: string[]) =>
  (await fetchGallery()).albums.find(
    album => album.name === name && pfileIds.every(id => album.pfileIds.includes(Number(id))),
  )

export const createAlbum = albumThunk(
  {name: 'createAlbum', mark: 'CreateAlbum', loading: WHOLE_ALBUM, snackbar: {}},
  ({name, pfileIds}: {name: string; pfileIds: string[]}) =>
    async (dispatch): Promise<PfileAlbum> => {
      const created = await sendOnce(
        `album ${name} ${pfileIds}`,
        () => sendAlbum(name, pfileIds),
        () => findAlbum(name, pfileIds),
      )
      dispatch(changeShownGallery(({albums}) => ({albums: [created, ...albums]})))
      return created
    },
)

export const editAlbum = albumThunk(
  {name: 'editAlbum', mark: 'EditAlbum', loading: WHOLE_ALBUM, snackbar: {}, reloadsQuietly: true},
  ({albumId, params}: {albumId: string; params: {name: string}}) =>
    async dispatch => {
      const answer = await PortfolioService.editAlbum({prepId: getPrepId('baseEditAlbum'), albumId, params})
      const isSaved = successOf(answer?.editPfileAlbum)
      if (isSaved)
        dispatch(
          changeShownGallery(({albums}) => ({
            albums: albums.map(shown => (shown.id === albumId ? {...shown, ...params} : shown)),
          })),
        )
      return isSaved
    },
)

export const deleteAlbum = albumThunk(
  {name: 'deleteAlbum', mark: 'DeleteAlbum', loading: WHOLE_ALBUM, snackbar: {}},
  (albumId: string) => async () => {
    const answer = await PortfolioService.deleteAlbum({prepId: getPrepId('baseDeleteAlbum'), albumId})
    return successOf(answer?.deletePfileAlbum)
  },
)

/** Changes that share a loading state would refuse each other, so each waits for the one before. */
export const inAlbumOrder =
  <Result>(change: AppThunk<Promise<Result>>): AppThunk<Promise<Result>> =>
  dispatch =>
    savesOf('albums').add(() => dispatch(change))

/**
 * Tells whether a change was made. Never fails: a failure has been reported by its thunk, and an answer that only says
 * "no success" is shown here.
 */
export const confirmed =
  (change: AppThunk<Promise<boolean>>, snackbar?: Partial<SnackbarMessage>): AppThunk<Promise<boolean>> =>
  async dispatch => {
    const success = await dispatch(inAlbumOrder(change)).catch(() => null)
    if (success === false) dispatch(showError(snackbar))
    return success === true
  }
