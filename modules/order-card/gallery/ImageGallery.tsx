// No screen reaches this: the card opens the kit's viewer.
import {useIsScreenCovered} from '@vandro/rke-navigation/useIsScreenCovered'
import {useState} from 'react'
import {Image, StyleSheet, useWindowDimensions, View} from 'react-native'
import {GestureHandlerRootView} from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import {Gradient} from '~/platform/gradient'
import {TouchableOpacity} from '~/platform/touch'
import {Window} from '~/platform/window'
import {getLayoutWidth, Typography, useTheme, useWindowInsets} from '~/shared/ui/uikit'
import {GalleryPages} from '~/shared/ui/uikit/components/ImageGallery/GalleryPages'
import {useAnimatedGallery} from '~/shared/ui/uikit/components/ImageGallery/useAnimatedGallery'
import {useLayerOpacity} from '~/shared/ui/uikit/components/ImageGallery/useLayerOpacity'
import {R} from '~/shared/ui/uikit-rke/pictures/R'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'

/**
 * Black at an alpha of hex 30, about 19%, fading to fully transparent.
 */
const LINEAR_GRADIENT_COLOR = ['#00000030', '#00000000'] as const
/**
 * The shade keeps its full strength for the first 62% of its length and fades over the rest.
 */
const LINEAR_GRADIENT_POSITION = [0.62, 1] as const
const LINEAR_GRADIENT_HEIGHT = 70
/**
 * Used as the side of both the cross and the touchable around it.
 */
const GALLERY_HEADER_LINE_HEIGHT = 20
/**
 * Serves twice: as the least width of the position text, and as the width of the cross's box until
 * that text has been measured.
 */
const DEFAULT_HEADER_INDICATOR_WIDTH = 50

interface Props {
  /** Without them it is hidden. */
  images?: {url: string}[] | null
  /**
   * Counted from zero, and 0 when left out; the header adds one for display.
   */
  index?: number
  title?: string
  onClose(): void
}

/** A full-screen photo viewer with a title. */
export function ImageGallery({images, ...props}: Props) {
  // Two conditions show the window: there are images and the screen is not covered. Being covered
  // hides the window without touching `images`, so it can come back by itself. An empty array
  // counts as present; null or undefined is what hides it.
  const isCovered = useIsScreenCovered(Boolean(images))
  return (
    <Window visible={!isCovered && Boolean(images)} onRequestClose={props.onClose}>
      {images && <Photos images={images} {...props} />}
    </Window>
  )
}

/**
 * Lays the photos out in one row that is moved sideways as a whole. The pages report drags to the
 * strip, which pages through the photos, and a finished pull down closes the viewer. The layer
 * handlers are passed to the pages too, while the matching style goes to the header, so the
 * header's look follows gestures made on the photos.
 */
function Photos({images, index = 0, title, onClose}: Props & {images: {url: string}[]}) {
  const {colors} = useTheme()
  // The insets become padding on the root view, so they are also taken off the height given to the
  // pages: a window 800 high with insets of 40 and 20 leaves 740.
  const {top, bottom} = useWindowInsets()
  const {width, height} = useWindowDimensions()
  const {layerStyle, layerHandlers} = useLayerOpacity()
  // The width of one page is the window's width, and the row must be as wide as its pages
  // together: three photos in a window 400 wide make a row of 1200.
  const strip = useAnimatedGallery({len: images.length, initialIndex: index, screenWidth: width})
  return (
    <GestureHandlerRootView
      style={[styles.fill, {backgroundColor: colors.g600, paddingTop: top, paddingBottom: bottom}]}
    >
      <View style={[styles.fill, styles.viewer]}>
        <Animated.View style={[styles.strip, {width: width * images.length}, strip.imageListStyle]}>
          <GalleryPages
            items={images.map(image => ({image}))}
            currentIndex={strip.currentIndex}
            cropWidth={width}
            cropHeight={height - top - bottom}
            onPanMove={strip.handleTouchMove}
            onPanEnd={strip.handleTouchEnd}
            onSwipeDownEnd={onClose}
            {...layerHandlers}
          />
        </Animated.View>
        <Animated.View style={[styles.header, layerStyle]}>
          <GalleryHeader
            title={title}
            position={`${strip.currentIndex + 1} / ${images.length}`}
            onClose={onClose}
          />
        </Animated.View>
      </View>
    </GestureHandlerRootView>
  )
}

function GalleryHeader({title, position, onClose}: {title?: string; position: string; onClose(): void}) {
  // The close control's box is as wide as the indicator, so that the title stays in the middle.
  const [sideWidth, setSideWidth] = useState(DEFAULT_HEADER_INDICATOR_WIDTH)
  // The position is laid out at its own width and then measured. If a long one such as "128 / 256"
  // comes to 72, the cross's box grows from 50 to 72 on the next render, and the title between
  // them is centred again.
  return (
    <Gradient colors={LINEAR_GRADIENT_COLOR} locations={LINEAR_GRADIENT_POSITION} style={styles.shade}>
      <View style={{width: sideWidth}}>
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel="Закрыть"
          style={styles.close}
          onPress={onClose}
        >
          <Image source={R.images.icClose} style={styles.close} />
        </TouchableOpacity>
      </View>
      <Typography font="HeadingXS" color="g100" numberOfLines={1} style={styles.title}>
        {title}
      </Typography>
      <Typography
        font="HeadingXS"
        color="g100"
        style={styles.indicator}
        onLayout={event => setSideWidth(getLayoutWidth(event))}
      >
        {position}
      </Typography>
    </Gradient>
  )
}

/**
 * The viewer clips its content because the row is several windows wide. The header is taken out of
 * the flow, so it floats over the photos and leaves them the full height.
 */
const styles = StyleSheet.create({
  fill: {flex: 1},
  viewer: {overflow: 'hidden', backgroundColor: 'black'},
  strip: {height: '100%', flexDirection: 'row', alignItems: 'center'},
  header: {position: 'absolute', zIndex: 13, top: 0, width: '100%'},
  shade: {
    height: LINEAR_GRADIENT_HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: INDENTS.NEW_PADDING,
    padding: INDENTS.NEW_PADDING,
  },
  close: {width: GALLERY_HEADER_LINE_HEIGHT, height: GALLERY_HEADER_LINE_HEIGHT},
  title: {flex: 1, textAlign: 'center'},
  indicator: {minWidth: DEFAULT_HEADER_INDICATOR_WIDTH, textAlign: 'right'},
})
