import {type Ref, useImperativeHandle} from 'react'
import {type ImageSourcePropType, Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native'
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
import {
  calculateGalleryScrollViewSnapOffsets,
  frontIndexAt,
  GALLERY_PADDING,
  IMAGE_SIZE,
  REPEATED_SCROLL_OFFSET,
  scaleTransform,
} from './stripGeometry'

interface Props {
  ref?: Ref<{scrollToIndex(index: number, animated?: boolean): void}>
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
  const frontIndex = useSharedValue(0)

  useImperativeHandle(ref, () => ({
    scrollToIndex(index, animated = true) {
      if (images[index]) strip.current?.scrollTo({x: index * REPEATED_SCROLL_OFFSET, animated})
    },
  }))

  const onScroll = useAnimatedScrollHandler(({contentOffset: {x}}) => {
    offset.value = x
    const index = frontIndexAt(x)
    if (index === frontIndex.value) return
    frontIndex.value = index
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
      snapToOffsets={calculateGalleryScrollViewSnapOffsets(images.length)}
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
          <Photo source={source} index={index} offset={offset} />
        </Pressable>
      ))}
    </Animated.ScrollView>
  )
}

function Photo({
  source,
  index,
  offset,
}: {
  source: ImageSourcePropType
  index: number
  offset: SharedValue<number>
}) {
  const styles = useStyleSheet(HorizontalImageGalleryStyleSheet)
  const squeeze = useAnimatedStyle(() => ({transform: [{scaleY: scaleTransform(offset.value, index)}]}))
  return (
    <Animated.View style={squeeze}>
      <LoadingImage source={source} style={styles.photo} />
    </Animated.View>
  )
}

const HorizontalImageGalleryStyleSheet = createStyleSheet(({theme: {radii}}) => ({
  photos: {gap: GALLERY_PADDING / 2, paddingHorizontal: GALLERY_PADDING},
  photo: {
    width: IMAGE_SIZE,
    height: IMAGE_SIZE,
    overflow: 'hidden',
    borderRadius: radii.xl,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: COLORS.imageBorder,
  },
}))
