import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {type SetStateAction, useMemo, useState} from 'react'
import type {PortfolioPhotoItem} from './data/records'

interface PhotoChange {
  photo?: PortfolioPhotoItem
  state?: LoadingState
}

/** States that don't match the photos one to one start over. */
const listsOf = (photos: PortfolioPhotoItem[], states: LoadingState[]) => ({
  photos,
  loadingStates: states.length === photos.length ? states : photos.map(() => LoadingState.UNKNOWN),
})

type Lists = ReturnType<typeof listsOf>

const replaceAt = <Item>(list: Item[], position: number, item: Item | undefined) =>
  item === undefined ? list : list.map((old, index) => (index === position ? item : old))

const changeAt = ({photos, loadingStates}: Lists, position: number, {photo, state}: PhotoChange) =>
  listsOf(replaceAt(photos, position, photo), replaceAt(loadingStates, position, state))

const positionOf = ({photos}: Lists, id: number) => photos.findIndex(photo => photo.id === id)

/** The photos of the editor, each with the state of its upload. The functions never change. */
export function usePhotosState(initialPhotos: PortfolioPhotoItem[]) {
  const [lists, setLists] = useState(() => listsOf(initialPhotos, []))

  const changes = useMemo(
    () => ({
      setPhotos: (next: SetStateAction<PortfolioPhotoItem[]>) =>
        setLists(old => listsOf(typeof next === 'function' ? next(old.photos) : next, old.loadingStates)),
      setLoadingStates: (states: LoadingState[]) => setLists(old => listsOf(old.photos, states)),
      setPhoto: (position: number, photo: PortfolioPhotoItem) =>
        setLists(old => changeAt(old, position, {photo})),
      setLoadingState: (position: number, state: LoadingState) =>
        setLists(old => changeAt(old, position, {state})),
      /** For the result of an upload: positions may have shifted while it ran. */
      updatePhoto: (id: number, change: PhotoChange) =>
        setLists(old => changeAt(old, positionOf(old, id), change)),
      /** The other photos keep their states, so that none is uploaded twice. */
      removePhoto: (id: number) =>
        setLists(old => {
          const position = positionOf(old, id)
          const isKept = (_: unknown, index: number) => index !== position
          return listsOf(old.photos.filter(isKept), old.loadingStates.filter(isKept))
        }),
    }),
    [],
  )

  return {...lists, ...changes, isLoading: lists.loadingStates.includes(LoadingState.LOADING)}
}
