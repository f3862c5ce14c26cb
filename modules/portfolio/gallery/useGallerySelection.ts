/*
 * Keeps the gallery's marks and runs deletion and adding to an album on them. The marks are a set
 * of ids, or null when not selecting; the list acted upon is derived from them and the current
 * photos on each render. Deleting passes through an alert, adding through the album menu or the
 * screen of a new album. Either ends the select mode only after its request, so the marks outlast
 * the wait.
 */
import {useWriteOnce} from '@vandro/hooks'
import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {showSnackbar} from '@vandro/ke-common/store/snackbarQueue'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {getArrayWithUniqElements} from '@vandro/utils'
import {useCallback, useState} from 'react'
import {showAlert} from '~/shared/ui/uikit'
import {changePfileLinks, confirmed} from '../data/albumThunks'
import {deletePhotos, loadProfileGalleryPhotos} from '../data/photoThunks'
import {ALBUMS_PHOTOS_LIMIT, type PortfolioPhotoItem} from '../data/records'
import {getAlbums} from '../data/selectors'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {getEmptiedAlbumsWarning} from './getEmptiedAlbumsWarning'

const showLimit = () =>
  showSnackbar(`Нельзя в альбом загрузить больше ${ALBUMS_PHOTOS_LIMIT} фото`, {hideTimer: true})

export type GallerySelection = ReturnType<typeof useGallerySelection>

/** The gallery's select mode, and what can be done with the selected photos. */
export function useGallerySelection(photos: PortfolioPhotoItem[]) {
  const dispatch = useAppDispatch()
  const albums = useAppSelector(getAlbums)
  /** Null outside the select mode. */
  const [marked, setMarked] = useState<ReadonlySet<number> | null>(null)
  const [isAlbumMenuVisible, setIsAlbumMenuVisible] = useState(false)

  const isSelected = ({id}: PortfolioPhotoItem) => marked?.has(id) ?? false
  // In the grid's order, and without photos that a reload has taken away.
  const ids = photos.filter(isSelected).map(({id}) => id)
  const end = useCallback(() => setMarked(null), [])
  const closeAlbumMenu = () => setIsAlbumMenuVisible(false)

  function begin() {
    PortfolioAnalytics.PortfolioFileSelect({click_type: 'click'})
    // An empty set, not null: the mode is on with nothing marked yet.
    setMarked(new Set())
  }

  function flip({id}: PortfolioPhotoItem) {
    if (!marked) PortfolioAnalytics.PortfolioFileSelect({click_type: 'longpress'})
    setMarked(old => {
      // A copy, since React would skip the render for the same set changed in place. Outside the
      // select mode `old` is null and the copy is empty, so the first long press both turns the
      // mode on and marks its photo.
      const next = new Set(old)
      // `delete` tells whether the id was there, which makes this a toggle. Unmarking the last
      // photo leaves an empty set, and the mode stays on.
      if (!next.delete(id)) next.add(id)
      return next
    })
  }

  const [deleteOnce] = useWriteOnce((photoIds: number[]) =>
    dispatch(
      deletePhotos(photoIds, () => {
        end()
        void dispatch(loadProfileGalleryPhotos())
      }),
    ),
  )

  function askToDelete() {
    // The alert holds on to the ids of this render. Its count, its warning and the deletion thus
    // speak of the same photos, even if the gallery reloads while it is open.
    const params = {portfolio_selected_cnt: ids.length}
    PortfolioAnalytics.PortfolioSelectedDelete(params)
    showAlert({
      title: `Удалить ${ids.length} фото из анкеты?`,
      message: getEmptiedAlbumsWarning(albums, ids),
      positiveButtonText: 'Удалить',
      onPressPositiveButton() {
        PortfolioAnalytics.PortfolioSelectedDeleteConfirm(params)
        deleteOnce(ids)
      },
    })
  }

  function createAlbum() {
    PortfolioAnalytics.PortfolioAlbumCreate({current_page: 'image'})
    // A null `albumId` stands for an album yet to be made, which is to receive these photos.
    rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId: null, photosIds: ids})
  }

  // More photos than the limit fit into no album, so they are refused before the menu opens.
  // Without albums the menu would offer only a new one, so that step is skipped.
  function chooseAlbum() {
    if (ids.length > ALBUMS_PHOTOS_LIMIT) dispatch(showLimit())
    else if (albums.length > 0) setIsAlbumMenuVisible(true)
    else createAlbum()
  }

  const [addToAlbum] = useWriteOnce(async (albumId: string) => {
    const album = albums.find(({id}) => id === albumId)
    if (!album) return
    // Photos that are in the album already count once: one holding 1, 2 and 3 that is given 3 and
    // 4 comes to 4, not 5.
    if (getArrayWithUniqElements(album.pfileIds, ids).length > ALBUMS_PHOTOS_LIMIT) {
      closeAlbumMenu()
      dispatch(showLimit())
      return
    }
    const links = [{albumId, pfileIdsToLink: ids, pfileIdsToUnlink: []}]
    // Without a confirmed change the menu stays open and the marks stay set, so another press can
    // try again.
    if (!(await dispatch(confirmed(changePfileLinks({links}), {showOnTop: true})))) return
    closeAlbumMenu()
    end()
    dispatch(
      showSnackbar(`${ids.length} фото добавлено в альбом «${album.name}»`, {
        hideTimer: true,
        actionText: 'Перейти в альбом',
        onActionPress: () => rkeNavigation.goTo(NAVIGATION.PortfolioAlbum, {albumId}),
      }),
    )
  })

  return {
    isOn: marked !== null,
    count: ids.length,
    isSelected,
    begin,
    flip,
    end,
    askToDelete,
    chooseAlbum,
    albumMenu: {
      isVisible: isAlbumMenuVisible,
      onSelectAlbum: addToAlbum,
      onCreateAlbum: createAlbum,
      onClose: closeAlbumMenu,
    },
  }
}
