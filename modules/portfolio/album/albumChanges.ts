/*
 * Carries out the changes to albums and reports them to analytics. Creating, relinking photos and
 * deleting send their success event only once the request has given a truthy result, while a
 * change of order is reported before its request. Removing photos and deleting an album end with a
 * snackbar, whose action sends the opposite change from the values the thunk was called with.
 */
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {
  changeAlbumPfileSort,
  changePfileLinks,
  confirmed,
  createAlbum,
  deleteAlbum,
  inAlbumOrder,
} from '../data/albumThunks'
import {AlbumSortType, type PfileAlbum} from '../data/records'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {getAlbumDataForAnalytics, photoCountForAnalytics, removedPhotosText} from './albumRules'

// What the album screen does to albums, as thunks: a snackbar's undo runs after the screen is gone. None rejects.

const UNDO_SECONDS = 5
const from_page = 'portfolio_editing'

/** Gives the new album, or nothing after a failure, of which the specialist has been told. */
export const createAlbumOf = (name: string, photoIds: number[]) => async (dispatch: AppDispatch) => {
  // This request takes the photo ids as strings, while `changeLinks` sends them as numbers.
  const creation = createAlbum({name, pfileIds: photoIds.map(String)})
  // A rejection becomes undefined here, so callers test the result and need no catch.
  const album = await dispatch(inAlbumOrder(creation)).catch(() => undefined)
  if (!album) return undefined
  PortfolioAnalytics.PortfolioAlbumCreatingSuccess({
    ...getAlbumDataForAnalytics(album),
    ...photoCountForAnalytics(album.pfileIds.length),
    album_file_ids: album.pfileIds,
  })
  return album
}

/**
 * The event names the order that is being asked for, not the present one. An album with DESC is
 * reported as 'asc' and sent as 'NEW', any other as 'desc' and 'OLD'.
 */
export const flipOrder = (album: PfileAlbum) => async (dispatch: AppDispatch) => {
  const isDescending = album.sortType === AlbumSortType.DESC
  PortfolioAnalytics.PortfolioAlbumEditingSort({
    ...getAlbumDataForAnalytics(album),
    portfolio_sorting_type: isDescending ? 'asc' : 'desc',
    from_page,
  })
  await dispatch(confirmed(changeAlbumPfileSort(album.id, isDescending ? 'NEW' : 'OLD')))
}

/**
 * Both lists travel in one request, so a change has one confirmation. Either list may be empty.
 */
const changeLinks = ({id}: PfileAlbum, pfileIdsToLink: number[], pfileIdsToUnlink: number[]) =>
  confirmed(changePfileLinks({links: [{albumId: id, pfileIdsToLink, pfileIdsToUnlink}]}))

/**
 * `album` is the record from before the change, so its count is corrected by `gained`, which is
 * negative for a removal: 5 photos and -2 are reported as 3.
 */
const afterChange = (album: PfileAlbum, gained: number) => ({
  ...getAlbumDataForAnalytics(album),
  ...photoCountForAnalytics(album.pfileIds.length + gained),
  from_page,
})

/** Turns the photos that the album had when the selection was opened into the chosen ones. */
export const replacePhotos =
  (album: PfileAlbum, presentIds: number[], chosenIds: number[]) => async (dispatch: AppDispatch) => {
    // With 1, 2, 3 present and 2, 3, 4 chosen, 4 is linked, 1 is unlinked, and 2 and 3 are not
    // sent at all.
    const added = chosenIds.filter(id => !presentIds.includes(id))
    const removed = presentIds.filter(id => !chosenIds.includes(id))
    if (await dispatch(changeLinks(album, added, removed)))
      PortfolioAnalytics.PortfolioAlbumEditingFileAddSuccess(
        afterChange(album, added.length - removed.length),
      )
  }

export const removePhotos = (album: PfileAlbum, ids: number[]) => async (dispatch: AppDispatch) => {
  // Without a confirmation there is neither an event nor an undo to offer.
  if (!(await dispatch(changeLinks(album, [], ids)))) return
  PortfolioAnalytics.PortfolioAlbumEditingDeleteFileSuccess(afterChange(album, -ids.length))

  function undo() {
    PortfolioAnalytics.PortfolioAlbumEditingDeleteFileCancel({from_page})
    void dispatch(changeLinks(album, ids, []))
  }
  dispatch(
    showSnackbar(removedPhotosText(ids.length), {
      timer: UNDO_SECONDS,
      actionText: 'Отменить',
      onActionPress: undo,
    }),
  )
}

/** A restored album is a new one, with the same name and photos. */
export const removeAlbum =
  (album: PfileAlbum, photoIds: number[], onDeleted: () => void) => async (dispatch: AppDispatch) => {
    if (!(await dispatch(confirmed(deleteAlbum(album.id))))) return
    PortfolioAnalytics.PortfolioAlbumEditingDeleteSuccess(getAlbumDataForAnalytics(album))
    // Runs only after the confirmed deletion, so a failure leaves the screen open.
    onDeleted()

    async function restore() {
      PortfolioAnalytics.PortfolioAlbumEditingDeleteCancel(getAlbumDataForAnalytics(album))
      // The new album has its own id, so the route takes `restored.id` and not `album.id`. After a
      // failure nothing opens.
      const restored = await dispatch(createAlbumOf(album.name, photoIds))
      if (restored) rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: restored.id})
    }
    dispatch(
      showSnackbar(`Альбом «${album.name}» удалён.`, {
        timer: UNDO_SECONDS,
        actionText: 'Восстановить',
        onActionPress: () => void restore(),
      }),
    )
  }
