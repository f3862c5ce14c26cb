/*
 * Draws a strip of photos that snaps from one to the next and squeezes those away from the front.
 * One shared scroll offset drives it: the scroll handler writes it on the UI thread, and each
 * photo's animated style reads it to work out its height. The handler also derives the front photo
 * from the offset and crosses to the JS thread when that photo changes, so scrolling by itself
 * renders nothing again.
 */
import {type Ref, useImperativeHandle} from 'react'
import {
  type ImageSourcePropType,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native'
import Animated, {
  type SharedValue,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'
import {LoadingImage} from './LoadingImage'
import {frontIndexAt, GALLERY_PADDING, type StripSizes, scaleTransform, stripSizes} from './stripGeometry'

interface Props {
  /** No screen scrolls it from outside yet. */
  ref?: Ref<{scrollToIndex(index: number, animated?: boolean): void}>
  /**
   * The key identifies a photo in the strip and must be unique within the list.
   */
  images: {source: ImageSourcePropType; key: string}[]
  /** Another photo has come to the front. */
  onImageChange?(index: number): void
  onPress?(index: number): void
  style?: StyleProp<ViewStyle>
  decelerationRate?: number
}

/** Large square photos that snap into place one by one. */
export function HorizontalImageGallery({
  ref,
  images,
  onImageChange,
  onPress,
  style,
  decelerationRate = 0,
}: Props) {
  const styles = useStyleSheet(HorizontalImageGalleryStyleSheet)
  const strip = useAnimatedRef<Animated.ScrollView>()
  const offset = useSharedValue(0)
  // Starts at the first photo, and only changes are reported, so the caller must itself begin at
  // 0.
  const frontIndex = useSharedValue(0)
  // For example, with a padding of 20 and a window 360 wide, a photo is 360 - 40 = 320 and a step
  // 320 + 10 = 330, so the strip snaps at 0, 330, 660.
  const sizes = stripSizes(useWindowDimensions().width)
  const {step} = sizes

  // With no dependency list the handle is rebuilt on each render and so sees the current photos
  // and step.
  useImperativeHandle(ref, () => ({
    scrollToIndex(index, animated = true) {
      // An index without a photo, such as -1 or `images.length`, is ignored.
      if (images[index]) strip.current?.scrollTo({x: index * step, animated})
    },
  }))

  const onScroll = useAnimatedScrollHandler(({contentOffset: {x}}) => {
    // Written before the early return below, because the squeeze has to follow each scroll event
    // and not just a change of photo.
    offset.value = x
    const index = frontIndexAt(x, step)
    if (index === frontIndex.value) return
    frontIndex.value = index
    // The callback is an ordinary JS function, so the worklet schedules it on the JS thread
    // instead of calling it.
    if (onImageChange) scheduleOnRN(onImageChange, index)
  })

  return (
    <Animated.ScrollView
      ref={strip}
      testID="order_photos"
      horizontal
      directionalLockEnabled
      automaticallyAdjustContentInsets={false}
      showsHorizontalScrollIndicator={false}
      decelerationRate={decelerationRate}
      snapToAlignment="center"
      snapToOffsets={images.map((_, index) => index * step)}
      scrollEventThrottle={16}
      style={style}
      contentContainerStyle={styles.photos}
      onScroll={onScroll}
    >
      {images.map(({source, key}, index) => (
        <Pressable
          key={key}
          testID="order_photo"
          accessibilityRole="imagebutton"
          accessibilityLabel={`Фото ${index + 1}`}
          onPress={() => onPress?.(index)}
        >
          <Photo source={source} index={index} offset={offset} sizes={sizes} />
        </Pressable>
      ))}
    </Animated.ScrollView>
  )
}

function Photo({
  source,
  index,
  offset,
  sizes,
}: {
  source: ImageSourcePropType
  index: number
  offset: SharedValue<number>
  sizes: StripSizes
}) {
  const styles = useStyleSheet(HorizontalImageGalleryStyleSheet)
  const squeeze = useAnimatedStyle(() => ({
    transform: [{scaleY: scaleTransform(offset.value, index, sizes)}],
  }))
  return (
    <Animated.View style={squeeze}>
      <LoadingImage source={source} style={[styles.photo, {width: sizes.photo}]} />
    </Animated.View>
  )
}

/**
 * The gap and padding must agree with `stripSizes`, which counts a step as a photo plus half the
 * padding. Change one alone and the photos drift from their snap points.
 */
const HorizontalImageGalleryStyleSheet = createStyleSheet(({theme: {radii}}) => ({
  photos: {gap: GALLERY_PADDING / 2, paddingHorizontal: GALLERY_PADDING},
  photo: {
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: radii.xl,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.imageBorder,
  },
}))
