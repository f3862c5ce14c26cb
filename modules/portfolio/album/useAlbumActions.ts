/*
 * Keeps the selection of photos and turns presses into alerts, navigation and thunks. The thunks
 * from `albumChanges` get the album record and the photo ids as plain values, so they can finish
 * without this hook. Deleting the album goes through an alert, whether it was asked for in the
 * menu or by removing all photos.
 */
import {useIsMounted, useWriteOnce} from '@vandro/hooks'
import {openShareScreen} from '@vandro/ke-common/openShareScreen'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {LogTags, logger} from '@vandro/ke-logger'
import {NAVIGATION, rkeNavigation, useGoBackIfCurrent} from '@vandro/rke-navigation'
import {NBSP} from '@vandro/utils'
import {useCallback, useState} from 'react'
import {showAlert} from '~/shared/ui/uikit'
import {PORTFOLIO_LOG_TAGS} from '../data/photoThunks'
import {ALBUMS_PHOTOS_LIMIT} from '../data/records'
import {PortfolioAnalytics} from '../portfolioAnalytics'
import {flipOrder, removeAlbum, removePhotos, replacePhotos} from './albumChanges'
import {getAlbumDataForAnalytics, photoCountForAnalytics} from './albumRules'
import type {AlbumData} from './useAlbumData'

/** The selection of an album's photos, and what its header, buttons and menu do. */
export function useAlbumActions({albumId, album, albums, photos, from_page}: AlbumData) {
  const dispatch = useAppDispatch()
  const goBack = useGoBackIfCurrent()
  const isMounted = useIsMounted()
  const [isInSelectMode, setIsInSelectMode] = useState(false)
  const [selectedIds, setSelectedIds] = useState<number[]>([])
  // Stable, because the header lists it among its memo's dependencies.
  const startSelecting = useCallback(() => setIsInSelectMode(true), [])
  // Holds only photos found in the store, so it can be shorter than `album.pfileIds`.
  const photoIds = photos.map(({id}) => id)
  const albumData = getAlbumDataForAnalytics(album)

  // Both states are reset together, or the next selection would begin with the ids of the last
  // one.
  function stopSelecting() {
    setIsInSelectMode(false)
    setSelectedIds([])
  }

  // Logs the wanted id beside the ids in the store, which tells an empty list from one that lacks
  // this album.
  function logMissingAlbum(step: string) {
    const msgData = {albumId, albumIds: albums.map(({id}) => id)}
    logger.error({msgData, tags: PORTFOLIO_LOG_TAGS}, `${LogTags.Portfolio} Missing album in ${step}.`)
  }

  // The promise lasts until the change is done, so that `useWriteOnce` can see its end.
  const [sort] = useWriteOnce(async () => {
    if (album) await dispatch(flipOrder(album))
    else logMissingAlbum('onSortPress')
  })

  function addPhotos() {
    stopSelecting()
    PortfolioAnalytics.PortfolioAlbumEditingFileAdd({
      ...albumData,
      ...photoCountForAnalytics(album?.pfileIds.length ?? 0),
      from_page,
    })
    rkeNavigation.goTo(NAVIGATION.PhotoSelection, {
      initialSelectedPhotosIds: photoIds,
      limit: ALBUMS_PHOTOS_LIMIT,
      // Compares with the same ids that the selection was opened with, so a photo left chosen
      // there is neither added nor removed.
      onSubmit: chosenIds => album && void dispatch(replacePhotos(album, photoIds, chosenIds)),
    })
  }

  function deleteCurrentAlbum() {
    // The same route may show another album by then, which must stay open.
    if (album) void dispatch(removeAlbum(album, photoIds, () => isMounted() && goBack()))
    else logMissingAlbum('deleteCurrentAlbum')
  }
  const deletionButton = {positiveButtonText: 'Удалить', onPressPositiveButton: deleteCurrentAlbum}

  const [removeOnce] = useWriteOnce(async () => album && dispatch(removePhotos(album, selectedIds)))

  function removeSelected() {
    // Removing the last photos means deleting the album, so that is asked instead: 1, 2, 3 chosen
    // out of 1, 2, 3 brings the alert, 1, 2 a plain removal. The selection is kept here, so it is
    // still there after a cancel.
    if (photoIds.every(id => selectedIds.includes(id))) {
      const question = {title: 'Удалить фото из альбома?', message: 'Без фото альбом будет удален'}
      showAlert({...question, ...deletionButton, cancelButtonText: 'Отменить'})
      return
    }
    // Started before the selection is cleared, since the removal reads `selectedIds`.
    removeOnce()
    stopSelecting()
  }

  function askToDelete() {
    PortfolioAnalytics.PortfolioAlbumEditingDelete(albumData)
    showAlert({
      title: 'Удалить альбом?',
      message: `Все фото из${NBSP}него останутся в${NBSP}анкете.`,
      ...deletionButton,
      onPressCancel: () => PortfolioAnalytics.PortfolioAlbumEditingDeleteCancel(albumData),
    })
  }

  /** Ends when the share sheet is done. */
  function share() {
    PortfolioAnalytics.PortfolioAlbumShare(albumData)
    return openShareScreen({message: `${album?.name}\r\n${album?.shareLink}`})
  }

  // Without a link `share` is undefined, which makes the screen and the menu leave out their share
  // buttons.
  return {
    isInSelectMode,
    selectedIds,
    setSelectedIds,
    startSelecting,
    stopSelecting,
    sort,
    addPhotos,
    removeSelected,
    askToDelete,
    share: album?.shareLink ? share : undefined,
  }
}

export type AlbumActions = ReturnType<typeof useAlbumActions>
