/*
 * Lays out the part of the photo strip around the current photo, keeping the strip's full length.
 */
import {View} from 'react-native'
import type {GalleryItem} from './GalleryItem'
import {getDisplayedItems, getGalleryFillersCount} from './paging'
import {ImageZoomLazy, type ImageZoomLazyProps} from './zoom/ImageZoomLazy'

const NEIGHBOURS = {itemsToStoreBefore: 1, itemsToStoreAfter: 1}

interface GalleryPagesProps extends Omit<ImageZoomLazyProps, 'image' | 'isActive'> {
  items: readonly GalleryItem[]
  currentIndex: number
}

/** Only the current photo and its neighbours are mounted; two empty views hold the places of the rest. */
export function GalleryPages({items, currentIndex, ...page}: GalleryPagesProps) {
  // With ten photos and index 4, photos 3 to 5 are mounted, with three places held before them and
  // four after.
  const {start, end} = getGalleryFillersCount({...NEIGHBOURS, currentIndex, length: items.length})
  const filler = (places: number) =>
    places > 0 && <View style={{width: page.cropWidth * places, height: page.cropHeight}} />
  // The index in the key tells apart two photos with the same address. As the key does not depend
  // on the current photo, a neighbour stays mounted when it becomes current.
  return (
    <>
      {filler(start)}
      {getDisplayedItems({...NEIGHBOURS, currentIndex, items}).map(({index, value: {image}}) => (
        <ImageZoomLazy
          key={`${image.url}_${index}`}
          {...page}
          image={image}
          isActive={index === currentIndex}
        />
      ))}
      {filler(end)}
    </>
  )
}
