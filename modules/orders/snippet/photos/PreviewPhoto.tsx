/*
 * Draws one tile of an order's photo strip in layers: a small copy of the photo stretched over the
 * whole tile and blurred, the large photo in a box that may be smaller than the tile, and a dark
 * layer where the counter lies. The caller gives the size and the place, and the helpers in
 * previews give both addresses and the box.
 */
import {IS_IOS} from '@vandro/utils-rn'
import {Fragment} from 'react'
import {StyleSheet, View} from 'react-native'
import type {SnippetImage} from '~/entities/ke-orders-entity'
import {getSnippetPhotoBorders} from '~/entities/ke-orders-entity'
import {Blur} from '~/platform/blur'
import {LightPicture} from '~/platform/picture/LightPicture'
import type {Size} from '~/platform/screen/contract'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {createCroppedThumbnailByPhoto, createPhotoSource} from './previews'

/**
 * Android blurs the picture itself by this radius, while iOS lays a Blur view over it, so the two
 * numbers are not on one scale.
 */
const ANDROID_BLUR_RADIUS = 8
const IOS_BLUR_INTENSITY = 16

interface Props {
  photo: SnippetImage
  /** Of its tile. */
  size: Size
  photoIndex: number
  /** How many tiles the strip has. */
  photosLength: number
  isPhotoWithCounter: boolean
}

/** A photo over a small blurred copy of itself, which comes first and fills what the photo leaves free. */
export function PreviewPhoto({photo, size, photoIndex, photosLength, isPhotoWithCounter}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {topL, topR, bottomL, bottomR} = getSnippetPhotoBorders(photoIndex, photosLength, true)
  const corners = {
    borderTopLeftRadius: topL,
    borderTopRightRadius: topR,
    borderBottomLeftRadius: bottomL,
    borderBottomRightRadius: bottomR,
  }
  // Its address is empty if the photo has no width or height. Neither picture is mounted then, and
  // the bordered tile still holds its place.
  const source = createPhotoSource(photo)
  // A photo of 400 by 100 in a tile of 100 by 150 gets a box of 100 by 50, and the blurred copy
  // shows above and below it.
  const {croppedWidth, croppedHeight} = createCroppedThumbnailByPhoto(photo, size)

  return (
    <View style={[styles.tile, size, corners]}>
      {!!source.uri && (
        // Without the key a recycled tile would show the photo of another order until its own has loaded.
        <Fragment key={source.uri}>
          <LightPicture
            source={createPhotoSource(photo, true)}
            resizeMode="stretch"
            blurRadius={IS_IOS ? undefined : ANDROID_BLUR_RADIUS}
            style={styles.backdrop}
          />
          {IS_IOS && <Blur tint="light" intensity={IOS_BLUR_INTENSITY} style={StyleSheet.absoluteFill} />}
          <LightPicture
            source={source}
            resizeMode="cover"
            style={{width: croppedWidth, height: croppedHeight}}
          />
        </Fragment>
      )}
      {isPhotoWithCounter && <View style={[StyleSheet.absoluteFill, styles.blackout]} />}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors}}) => ({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.borderImage,
  },
  backdrop: {position: 'absolute', width: '100%', height: '100%'},
  blackout: {backgroundColor: 'rgba(0, 0, 0, 0.32)', zIndex: ORDERS_BOARD_Z_INDEXES.snippetGalleryBlackout},
}))
