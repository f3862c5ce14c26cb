import {type Dispatch, memo, type SetStateAction} from 'react'
import type {PortfolioPhotoItem} from '../data/records'
import {useNavigateToPhotoEdition} from '../editor/useNavigateToPhotoEdition'
import {PhotoGrid} from '../tiles/PhotoGrid'

interface Props {
  photos: PortfolioPhotoItem[]
  /** In the order in which they were chosen. */
  selectedPhotosIds: number[]
  setSelectedPhotosIds: Dispatch<SetStateAction<number[]>>
  /** A tap chooses the photo rather than opens it. */
  isInSelectMode: boolean
  /** With it a long press chooses the photo too. */
  onPhotoLongPress?(): void
  lastPhotoOffset: number
}

/** The photos of an album, or all that can be put into one. */
export const PhotosList = memo(function PhotosList({
  selectedPhotosIds,
  setSelectedPhotosIds,
  onPhotoLongPress,
  ...grid
}: Props) {
  const navigateToPhotoEdition = useNavigateToPhotoEdition()

  const toggle = ({id}: PortfolioPhotoItem) =>
    setSelectedPhotosIds(ids => (ids.includes(id) ? ids.filter(other => other !== id) : [...ids, id]))

  function onLongPress(photo: PortfolioPhotoItem) {
    if (!onPhotoLongPress) return
    toggle(photo)
    onPhotoLongPress()
  }

  return (
    <PhotoGrid
      {...grid}
      isSelected={({id}) => selectedPhotosIds.includes(id)}
      onPress={grid.isInSelectMode ? toggle : navigateToPhotoEdition}
      onLongPress={onLongPress}
    />
  )
})
