/*
 * Measures a picture by its address, fits it into the page and hands the fitted size to the
 * zoomable frame. The measured size decides what is seen: with both sides above zero the photo
 * fades in, otherwise a notice lies over the frame. The frame stays mounted throughout, and the
 * notice takes no touches.
 */
import {StyleSheet, View} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {Picture} from '~/platform/picture'
import {useImageSize} from '../../../hooks/useImageSize'
import {useTheme} from '../../../theme/useTheme'
import {EmptyState} from '../../EmptyState/EmptyState'
import {Loader} from '../../Loader/Loader'
import {fitPicture} from './geometry'
import {ImageZoom, type ImageZoomProps} from './ImageZoom'

export interface ImageZoomLazyProps extends Omit<ImageZoomProps, 'imageWidth' | 'imageHeight' | 'children'> {
  /** Another address needs another `key`. */
  image: {url: string}
}

/** One page of the viewer: a loader, then the photo fitted into the page, or a note that it couldn't be loaded. */
export function ImageZoomLazy({image: {url}, ...zoomProps}: ImageZoomLazyProps) {
  const {colors} = useTheme()
  const {size, isLoaded} = useImageSize(url, {enabled: url !== ''})
  // Loading that ends without a size counts as a failure: isLoaded is then true and isReady false,
  // which brings up the error note in place of the loader.
  const isReady = size.width > 0 && size.height > 0
  // A size of 0 × 0 comes back from fitPicture unchanged, without a division by it.
  const fitted = fitPicture(size, {width: zoomProps.cropWidth, height: zoomProps.cropHeight})
  const fadeStyle = useAnimatedStyle(() => ({opacity: withTiming(isReady ? 1 : 0, {duration: 100})}))

  return (
    <View>
      <ImageZoom {...zoomProps} imageWidth={fitted.width} imageHeight={fitted.height}>
        <Animated.View style={fadeStyle}>
          {isReady && (
            <Picture source={{uri: url}} style={[fitted, {backgroundColor: colors.overlayBlack}]} />
          )}
        </Animated.View>
      </ImageZoom>
      {!isReady && (
        <View style={[StyleSheet.absoluteFill, styles.notice]}>
          {isLoaded ? (
            <EmptyState
              title="Ошибка загрузки изображения"
              titleColor="textInvertedPrimary"
              withBackground={false}
            />
          ) : (
            <Loader color="decorMono6" />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  notice: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
})
