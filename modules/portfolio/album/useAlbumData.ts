import {useAppDispatch, useAppSelector} from '@vandro/ke-common/store/hooks'
import {NAVIGATION, rkeNavigation} from '@vandro/rke-navigation'
import {useIsFocused} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {useEffect, useMemo, useState} from 'react'
import {hasGalleryLoadFailedAtom, loadProfileGalleryPhotos} from '../data/photoThunks'
import {getAlbums, getPhotos} from '../data/selectors'
import type {AlbumParams} from '../routeParams'
import {photosByIds, specialtiesOf} from './albumRules'

/** What the store holds of the route's album. Leaves for the profile when there is no such album. */
export function useAlbumData({albumId, photosIds}: AlbumParams) {
  const albums = useAppSelector(getAlbums)
  const allPhotos = useAppSelector(getPhotos)
  const album = albums.find(({id}) => id === albumId)
  const isCreating = albumId === null && !!photosIds?.length
  const isMissing = !album && !isCreating
  const hasFailed = useLeaveWithoutAlbum(albumId, isMissing)

  const ids = album?.pfileIds ?? photosIds
  const photos = useMemo(() => photosByIds(ids ?? [], allPhotos), [ids, allPhotos])
  const specialties = useMemo(() => specialtiesOf(photos), [photos])
  const from_page = isCreating ? ('portfolio_loading' as const) : ('portfolio_editing' as const)
  return {albumId, album, albums, photos, specialties, isCreating, isMissing, hasFailed, from_page}
}

export type AlbumData = ReturnType<typeof useAlbumData>

/**
 * The gallery may be older than the album, or not loaded yet: only a fresh load can tell that there is no such album.
 * Gives true when that load has failed.
 */
function useLeaveWithoutAlbum(albumId: string | null, isMissing: boolean) {
  const dispatch = useAppDispatch()
  // Also false once the screen has closed itself after a deletion.
  const isFocused = useIsFocused()
  const [checkedId, setCheckedId] = useState<string | null>(null)
  const isChecked = albumId === null || albumId === checkedId
  const isAbsent = isMissing && isChecked
  const hasLoadFailed = useAtomValue(hasGalleryLoadFailedAtom)

  useEffect(() => {
    if (isChecked) return
    if (isMissing) void dispatch(loadProfileGalleryPhotos()).then(() => setCheckedId(albumId))
    else setCheckedId(albumId)
  }, [dispatch, albumId, isChecked, isMissing])

  useEffect(() => {
    if (isAbsent && !hasLoadFailed && isFocused) rkeNavigation.goTo(NAVIGATION.Profile)
  }, [isAbsent, hasLoadFailed, isFocused])

  return isAbsent && hasLoadFailed
}
