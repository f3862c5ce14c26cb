/*
 * Lays photos out as square tiles in a wrapping grid and covers each according to its upload: a
 * spinner while it runs, a retry button after an error, nothing otherwise. States are matched to
 * photos by position, so both arrays must keep the same order. A retry reports that position,
 * while the cross reports the photo's id.
 */
import {LoadingState} from '@vandro/ke-common/loading/LoadingState'
import {ActivityIndicator, Image, Pressable, StyleSheet, useWindowDimensions, View} from 'react-native'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon} from '~/shared/ui/uikit/icons'
import {isLocalPhoto, type PortfolioPhotoItem} from '../data/records'
import {GALLERY_NUM_COLUMNS} from '../tiles/grid'

/**
 * This and `GAP` enter both the width calculation and the styles. The two must agree, or the tiles
 * no longer fill the row.
 */
const SIDE_PADDING = 24
const GAP = 12

interface Props {
  photos: PortfolioPhotoItem[]
  /** By position. */
  loadingStates?: LoadingState[]
  onPressPhoto(photo: PortfolioPhotoItem): void
  onPressCloseIcon(photoId: number): void
  onRetryUpload?(position: number): void
}

/** New photos, each with the state of its upload. */
export function UploadingPhotosGrid({
  photos,
  loadingStates,
  onPressPhoto,
  onPressCloseIcon,
  onRetryUpload,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // With three columns and a window of 400: 400 - 24 - 48 = 328, and a third of it rounds down to
  // 109. Three tiles and two gaps take 351 of the 352 between the paddings.
  const room = useWindowDimensions().width - (GALLERY_NUM_COLUMNS - 1) * GAP - 2 * SIDE_PADDING
  // Rounded down, or the rounding of the widths may push the third tile into the next row.
  const width = Math.floor(room / GALLERY_NUM_COLUMNS)
  return (
    <View style={styles.grid}>
      {photos.map((photo, position) => {
        // A photo without an entry counts as UNKNOWN: it gets no overlay, and a local one can be
        // removed.
        const state = loadingStates?.[position] ?? LoadingState.UNKNOWN
        // The cross would not take a photo off the server.
        const isRemovable = isLocalPhoto(photo) && state !== LoadingState.LOADING
        // The cross comes after the overlay and so lies above it: a local photo whose upload
        // failed can be either retried or removed.
        return (
          <View key={photo.id} testID="upload_tile">
            <Pressable onPress={() => onPressPhoto(photo)}>
              <Image source={{uri: photo.uriFile?.uri}} style={[styles.picture, {width}]} />
            </Pressable>
            <PhotoStateOverlay state={state} onRetry={() => onRetryUpload?.(position)} />
            {isRemovable && (
              <Pressable
                accessibilityRole="button"
                accessibilityLabel="Убрать фото"
                style={styles.cross}
                onPress={() => onPressCloseIcon(photo.id)}
              >
                <Icon name="xCloseCircleSolid" size={24} color="black" />
              </Pressable>
            )}
          </View>
        )
      })}
    </View>
  )
}

function PhotoStateOverlay({state, onRetry}: {state: LoadingState; onRetry(): void}) {
  const styles = useStyleSheet(styleSheet)
  const color = useTheme().colors.backgroundPrimary
  // The spinner lets touches through, so the photo under it can still be pressed during the
  // upload.
  if (state === LoadingState.LOADING)
    return (
      <View testID="upload_running" style={[styles.overlay, styles.touchThrough]}>
        <ActivityIndicator size="large" color={color} />
      </View>
    )
  if (state !== LoadingState.ERROR) return null
  // Covers the whole picture and takes its presses, so a failed tile retries instead of calling
  // `onPressPhoto`.
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Повторить загрузку"
      style={styles.overlay}
      onPress={onRetry}
    >
      <Icon name="refresh" size={24} color={color} />
    </Pressable>
  )
}

/**
 * The picture alone gives a tile its size, by the computed width and the ratio of 1. The overlay
 * and the cross are positioned absolutely and add nothing to it.
 */
const styleSheet = createStyleSheet(({theme: {colors, radii, spaces}}) => ({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: GAP,
    paddingTop: spaces[4],
    paddingHorizontal: SIDE_PADDING,
  },
  picture: {aspectRatio: 1, borderRadius: radii.m, backgroundColor: colors.g200},
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radii.m,
    backgroundColor: colors.overlay,
  },
  touchThrough: {pointerEvents: 'none'},
  cross: {
    position: 'absolute',
    top: -spaces[2],
    right: -spaces[2],
    padding: 1,
    borderRadius: radii.m,
    backgroundColor: colors.backgroundPrimary,
  },
}))
