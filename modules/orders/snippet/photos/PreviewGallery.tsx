/*
 * Lays out the first photos of an order as equal tiles in one row and prints the number of the
 * others over the last tile. The tile size comes from the window width and the number of tiles,
 * and PreviewPhoto draws each tile at that size.
 */
import {memo} from 'react'
import {useWindowDimensions, View} from 'react-native'
import type {SnippetImage} from '~/entities/ke-orders-entity'
import {PHOTOS_TO_RENDER_COUNT} from '~/entities/ke-orders-entity'
import {createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {ORDERS_BOARD_Z_INDEXES} from '~/shared/ui/uikit-rke/styles/boardLayers'
import {SNIPPET_GALLERY_GAP, tileSize} from './gallerySizes'
import {PreviewPhoto} from './PreviewPhoto'

/** The first photos side by side, and how many more there are. Its height is known before any has loaded. */
export const PreviewGallery = memo(function PreviewGallery({photos}: {photos: SnippetImage[]}) {
  const styles = useStyleSheet(styleSheet)
  const shown = photos.slice(0, PHOTOS_TO_RENDER_COUNT)
  // Above zero only when photos were left out: were the limit 3, seven photos would give three
  // tiles, a darkened third one and "+4".
  const rest = photos.length - shown.length
  // With no photos this divides by zero tiles, but then there is no tile that would use the
  // result.
  const size = tileSize(useWindowDimensions().width, shown.length)
  return (
    <View style={styles.strip} testID="photos_preview_gallery">
      {shown.map((photo, place) => (
        <PreviewPhoto
          // biome-ignore lint/suspicious/noArrayIndexKey: a recycled row keeps its tiles and only refills them
          key={place}
          photo={photo}
          size={size}
          photoIndex={place}
          photosLength={shown.length}
          isPhotoWithCounter={rest > 0 && place === shown.length - 1}
        />
      ))}
      {rest > 0 && (
        <View style={styles.counter} testID="photos_counter_view">
          <Typography font="BodySSemiBold">{`+${rest}`}</Typography>
        </View>
      )}
    </View>
  )
})

const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  strip: {flexDirection: 'row', gap: SNIPPET_GALLERY_GAP, marginTop: spaces[2], overflow: 'hidden'},
  counter: {
    position: 'absolute',
    right: 10,
    bottom: 10,
    zIndex: ORDERS_BOARD_Z_INDEXES.snippetGalleryCounter,
    minHeight: 20,
    justifyContent: 'center',
    paddingHorizontal: spaces[2],
    borderRadius: radii.s,
    backgroundColor: colors.g100,
  },
}))
