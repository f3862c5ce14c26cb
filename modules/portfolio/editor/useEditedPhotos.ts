/*
 * Holds the photos under edit beside the baseline that unsaved changes are measured against.
 * Editing starts from `sent` if there is one, otherwise from the baseline. When the stored albums
 * change, both lists follow them.
 */
import {useSentValue} from '@vandro/ke-common/saving/useSentValue'
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {useEffect, useRef, useState} from 'react'
import {type PortfolioPhotoItem, photoSubject} from '../data/records'
import {getAlbums} from '../data/selectors'
import {usePhotosState} from '../usePhotosState'
import {enrichPhotosWithAlbums, followStoredAlbums, hasUnsavedChanges} from './photoDraft'

/** The editor's photos. All of them get the same description, services and albums; the first one stands for all. */
export function useEditedPhotos(opened: PortfolioPhotoItem[]) {
  const albums = useAppSelector(getAlbums)
  const [baseline, setBaseline] = useState<PortfolioPhotoItem[]>(() => enrichPhotosWithAlbums(opened, albums))
  const [first] = opened
  const sent = useSentValue<PortfolioPhotoItem[]>(first && photoSubject(first.id))
  const state = usePhotosState(sent ?? baseline)
  const {photos, setPhotos} = state

  const followedAlbums = useRef(albums)
  // Both lists must follow, or an album changed elsewhere would look like the user's own edit. The
  // ref keeps the albums last followed, so the run on mount does nothing.
  useEffect(() => {
    const before = followedAlbums.current
    if (before === albums) return
    followedAlbums.current = albums
    const follow = (list: PortfolioPhotoItem[]) =>
      list.map(photo => followStoredAlbums(photo, before, albums))
    setPhotos(follow)
    setBaseline(follow)
  }, [albums, setPhotos])

  return {
    ...state,
    albums,
    hasChanges: hasUnsavedChanges(photos[0], baseline[0]),
    // Replaces whole fields: new `albumIds` take the place of each photo's old ones and aren't
    // merged with them.
    changeAll: (change: Partial<PortfolioPhotoItem>) =>
      setPhotos(list => list.map(photo => ({...photo, ...change}))),
  }
}

export type EditedPhotos = ReturnType<typeof useEditedPhotos>
