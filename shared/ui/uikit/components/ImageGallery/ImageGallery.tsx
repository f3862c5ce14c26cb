/*
 * Shows photos side by side in a strip that moves under a fixed header and footer. The viewer
 * measures itself first, and its width sets the size of the pages and the step of the strip.
 * Touches on a page go to the strip hook, which moves the strip and supplies the current index;
 * that index chooses the mounted pages, the header's count and the footer. Swipe handlers from the
 * layer hook go to the pages, and its style goes to the header and footer.
 */
import {IS_ANDROID_10_AND_BELOW} from '@vandro/utils-rn/platformFlags'
import {type ReactNode, type Ref, useState} from 'react'
import {type LayoutChangeEvent, type StyleProp, View, type ViewStyle} from 'react-native'
import Animated from 'react-native-reanimated'
import {useStatusBarStyle} from '../../hooks/useStatusBarStyle'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {changeRgbaAlpha} from '../../utils/changeRgbaAlpha'
import {getLayoutInfo} from '../../utils/layoutEvents'
import {ImageGalleryFooter} from './footer/ImageGalleryFooter'
import type {GalleryItem} from './GalleryItem'
import {GalleryPages} from './GalleryPages'
import {ImageGalleryHeader} from './header/ImageGalleryHeader'
import {SEPARATOR_WIDTH} from './paging'
import {useAnimatedGallery} from './useAnimatedGallery'
import {useLayerOpacity} from './useLayerOpacity'
import type {ZoomOptions} from './zoom/zoomOptions'

const DEFAULT_BACKGROUND = IS_ANDROID_10_AND_BELOW ? 'rgba(0,0,0,0.99)' : 'black'

export interface ImageGalleryProps
  extends Pick<ZoomOptions, 'maxScale' | 'enableImageZoom' | 'onSwipeDownEnd' | 'onDoubleClick'> {
  data: readonly GalleryItem[]
  initialIndex?: number
  style?: StyleProp<ViewStyle>
  /**
   * Wins over a background in `style`. It also colours the separator and, at 0.8 opacity, the
   * header.
   */
  backgroundColor?: string
  /** Replaces the description and the author. */
  renderFooter?: (index: number) => ReactNode
  /** The header's drop-down menu. */
  headerContent?: ReactNode
  onBackPress?: () => void
  /** 1 when a swipe down begins, 0.5 after the viewer's full height. */
  onSwipeDown?: (progress: number) => void
  /** Whenever the strip is placed at a photo: the first time and after a snap back too. */
  onSelectPhoto?: (index: number) => void
  ref?: Ref<View>
}

/** The full-screen photo viewer. Its host closes it by unmounting it, and listens to the system's back button. */
export function ImageGallery({
  data,
  initialIndex,
  style,
  backgroundColor = DEFAULT_BACKGROUND,
  maxScale,
  enableImageZoom,
  renderFooter,
  headerContent,
  onBackPress,
  onSwipeDown,
  onSwipeDownEnd,
  onDoubleClick,
  onSelectPhoto,
  ref,
}: ImageGalleryProps) {
  const styles = useStyleSheet(galleryStyles)
  // Zero until the first layout, and the strip is not mounted before that.
  const [crop, setCrop] = useState({width: 0, height: 0})
  const {layerStyle, layerHandlers} = useLayerOpacity(onSwipeDown)
  // The first call gets a width of 0, before the viewer is measured, and the real width comes with
  // a later render.
  const strip = useAnimatedGallery({len: data.length, initialIndex, screenWidth: crop.width, onSelectPhoto})
  const {currentIndex} = strip
  // Undefined when `data` is empty, hence the optional access in the footer's key.
  const current = data[currentIndex]
  useStatusBarStyle({translucent: true, barStyle: 'light-content'})

  // Takes the size at the first layout and again when the width changes, as on rotation. From 360
  // by 800 to 360 by 760 nothing is set, so the pages keep a height of 800.
  function measure(event: LayoutChangeEvent) {
    const {width, height} = getLayoutInfo(event)
    // The height alone changes with the phone's bars, and the photos stay as they are.
    if (width !== crop.width) setCrop({width, height})
  }

  // The strip is as wide as its photos together: five at a width of 360 make 1800. The default
  // footer's key changes with the photo, so it is mounted anew and carries no state over from the
  // one before.
  return (
    <View
      ref={ref}
      testID="ImageGallery"
      style={[styles.viewer, style, {backgroundColor}]}
      onLayout={measure}
    >
      {crop.width > 0 && (
        <Animated.View style={[styles.strip, {width: crop.width * data.length}, strip.imageListStyle]}>
          <GalleryPages
            items={data}
            currentIndex={currentIndex}
            cropWidth={crop.width}
            cropHeight={crop.height}
            onPanMove={strip.handleTouchMove}
            onPanEnd={strip.handleTouchEnd}
            {...{maxScale, enableImageZoom, onSwipeDownEnd, onDoubleClick}}
            {...layerHandlers}
          />
        </Animated.View>
      )}
      <Animated.View style={[styles.separator, {backgroundColor}, strip.separatorStyle]} />
      <Animated.View
        style={[styles.header, {backgroundColor: changeRgbaAlpha(backgroundColor, 0.8)}, layerStyle]}
      >
        <ImageGalleryHeader index={currentIndex} length={data.length} onBackPress={onBackPress}>
          {headerContent}
        </ImageGalleryHeader>
      </Animated.View>
      <Animated.View style={[styles.footer, layerStyle]}>
        {renderFooter ? (
          <View style={styles.hostFooter}>{renderFooter(currentIndex)}</View>
        ) : (
          <ImageGalleryFooter key={`${current?.image.url}_${currentIndex}`} {...current} />
        )}
      </Animated.View>
    </View>
  )
}

/**
 * The layers rise from the strip through the separator to the header and footer. The separator
 * rests just past the right edge, where the viewer's clipping hides it until its animated style
 * moves it in. The insets are padding, not offsets, so the header's background still reaches the
 * top of the screen behind the status bar.
 */
const galleryStyles = createStyleSheet(({theme: {insets, spaces, INTERNAL_highlightStyle}}) => ({
  viewer: {flex: 1, width: '100%', height: '100%', overflow: 'hidden', ...INTERNAL_highlightStyle},
  strip: {zIndex: 1, height: '100%', flexDirection: 'row', alignItems: 'center'},
  separator: {
    position: 'absolute',
    zIndex: 2,
    top: 0,
    right: -SEPARATOR_WIDTH,
    width: SEPARATOR_WIDTH,
    height: '100%',
  },
  header: {position: 'absolute', zIndex: 3, top: 0, width: '100%', paddingTop: insets.top},
  footer: {position: 'absolute', zIndex: 3, bottom: 0, width: '100%', paddingBottom: insets.bottom},
  hostFooter: {paddingHorizontal: spaces[6]},
}))
