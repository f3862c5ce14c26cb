/*
 * Shows an order's photos as a strip and opens a viewer above the screens on a tap. One list of
 * images feeds both, so the index tapped in the strip is also the viewer's starting index. The
 * strip reports the front photo for the counter, while a separate index, null when closed, decides
 * whether the viewer is mounted.
 */
import {appendProtocol} from '@vandro/utils'
import {useCallback, useMemo, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated'
import {OrderAnalytics, type ParamDetails} from '~/entities/order'
import {AboveScreens} from '~/shared/route-sheet'
import {Badge, createStyleSheet, ImageGallery, useStyleSheet} from '~/shared/ui/uikit'
import {HorizontalImageGallery} from './HorizontalImageGallery'

/**
 * `src` carries no protocol: "host/a.jpg" is passed on as "//host/a.jpg" to be completed. The
 * preview is not displayed but used as a React key, so it must differ between photos.
 */
const generateGalleryImages = (details?: ParamDetails) =>
  details?.before?.map(({src, preview}) => ({url: appendProtocol(`//${src}`), key: preview})) ?? []

/** The client's photos: a strip with a counter, and the full-screen viewer that a tap opens. */
export function GalleryOrderParamView({orderId, details}: {orderId: string; details?: ParamDetails}) {
  const styles = useStyleSheet(styleSheet)
  // Not reset when the photos change, which is why the counter is capped: with index 4 and three
  // photos left it shows 3/3, not 5/3.
  const [frontIndex, setFrontIndex] = useState(0)
  // Null marks the closed viewer, as 0 is a valid photo; a plain truthiness check would never open
  // the first one.
  const [openedIndex, setOpenedIndex] = useState<number | null>(null)
  const images = useMemo(() => generateGalleryImages(details), [details])
  const close = useCallback(() => setOpenedIndex(null), [])

  function open(index: number) {
    OrderAnalytics.OrderPhotoClick({order_id: orderId})
    setOpenedIndex(index)
  }

  return (
    <View style={styles.row}>
      {details && (
        <HorizontalImageGallery
          images={images.map(({url, key}) => ({source: {uri: url}, key}))}
          onImageChange={setFrontIndex}
          onPress={open}
        />
      )}
      {images.length > 1 && (
        <Badge testID="order_photo_counter" size="m" semibold style={styles.counter}>
          {`${Math.min(frontIndex + 1, images.length)}/${images.length}`}
        </Badge>
      )}
      {openedIndex !== null && <Viewer images={images} initialIndex={openedIndex} onClose={close} />}
    </View>
  )
}

/** Fades as a whole while a photo is pulled down. */
function Viewer({
  images,
  initialIndex,
  onClose,
}: {
  images: {url: string}[]
  initialIndex: number
  onClose(): void
}) {
  // A shared value, so that a pull changes the opacity without rendering again. The viewer is
  // mounted afresh for each opening and so starts opaque even after a swipe has faded it.
  const opacity = useSharedValue(1)
  const fade = useAnimatedStyle(() => ({opacity: opacity.value}))
  return (
    <AboveScreens onBack={onClose}>
      <Animated.View style={[StyleSheet.absoluteFill, fade]}>
        <ImageGallery
          data={images.map(image => ({image}))}
          initialIndex={initialIndex}
          onBackPress={onClose}
          onSwipeDown={progress => opacity.set(progress)}
          onSwipeDownEnd={onClose}
        />
      </Animated.View>
    </AboveScreens>
  )
}

/**
 * The counter lies over the strip but takes no touches, so a tap on it reaches the photo beneath.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {marginTop: spaces[2], marginHorizontal: -spaces[6]},
  counter: {position: 'absolute', right: spaces[10], bottom: spaces[4], pointerEvents: 'none'},
}))
