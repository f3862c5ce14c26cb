/*
 * Shows the editor's photos and lays a swipeable gallery over the screens when one is tapped. The
 * only state is the index of the opened photo; the photos and their upload states belong to the
 * parent, which also handles removal and retry.
 */
import type {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {useCallback, useState} from 'react'
import {Image, Pressable, StyleSheet, View} from 'react-native'
import {keyboard} from '~/platform/keyboard'
import {AboveScreens} from '~/shared/route-sheet'
import {ImageGallery, useStyleSheet} from '~/shared/ui/uikit'
import type {PortfolioPhotoItem} from '../data/records'
import {galleryEditScreenStyles} from './galleryEditScreenStyles'
import {UploadingPhotosGrid} from './UploadingPhotosGrid'

interface Props {
  photos: PortfolioPhotoItem[]
  loadingStates: LoadingState[]
  onRemovePhotoFromGrid(photoId: number): void
  onRetryUpload(position: number): void
}

/** One large photo or a grid of several. A tap shows the photo on the whole screen. */
export function PhotoWithFullview({photos, onRemovePhotoFromGrid, ...uploads}: Props) {
  const styles = useStyleSheet(galleryEditScreenStyles)
  // Undefined means closed. Index 0 is the first photo, so a check for truth would never open it.
  const [openedIndex, setOpenedIndex] = useState<number>()
  const close = useCallback(() => setOpenedIndex(undefined), [])
  // False unless there is exactly one photo, so an empty list goes to the grid.
  const single = photos.length === 1 && photos[0]

  function open(photo: PortfolioPhotoItem) {
    keyboard.dismiss()
    // Looks the photo up by reference: the grid must hand back the object from `photos`, as a copy
    // would give -1.
    setOpenedIndex(photos.indexOf(photo))
  }

  return (
    <>
      {single ? (
        <Pressable testID="single_photo" onPress={() => open(single)}>
          <Image source={{uri: single.uriFile?.uri}} resizeMode="contain" style={styles.image} />
        </Pressable>
      ) : (
        <UploadingPhotosGrid
          {...uploads}
          photos={photos}
          onPressPhoto={open}
          onPressCloseIcon={onRemovePhotoFromGrid}
        />
      )}
      {openedIndex !== undefined && <Fullview photos={photos} initialIndex={openedIndex} onClose={close} />}
    </>
  )
}

function Fullview({
  photos,
  initialIndex,
  onClose,
}: Pick<Props, 'photos'> & {initialIndex: number; onClose(): void}) {
  // Order and length stay those of `photos`, so `initialIndex` fits both lists.
  const data = photos.map(({uriFile}) => ({image: {url: uriFile?.uri ?? ''}}))
  return (
    <AboveScreens onBack={onClose}>
      <View style={StyleSheet.absoluteFill}>
        <ImageGallery
          data={data}
          initialIndex={initialIndex}
          onBackPress={onClose}
          onSwipeDownEnd={onClose}
        />
      </View>
    </AboveScreens>
  )
}
