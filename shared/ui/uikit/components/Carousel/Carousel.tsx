// No screen reaches this, only the gallery.
import {usePersistCallback} from '@vandro/hooks'
import clamp from 'lodash/clamp'
import {type ReactNode, useRef, useState} from 'react'
import {
  FlatList,
  type FlatListProps,
  type ScrollViewProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
  type ViewToken,
} from 'react-native'
import {GestureDetector, ScrollView} from 'react-native-gesture-handler'
import {useTheme} from '../../theme/useTheme'
import {CarouselIndicator} from './CarouselIndicator'
import {useSlideSwipe} from './useSlideSwipe'

/**
 * Set as a right margin on each slide but the last, so the row ends without a gap.
 */
export const CAROUSEL_MARGIN_BETWEEN_ITEMS = 8

/**
 * A slide counts as visible once three quarters of it show, with no time to wait.
 */
const VIEWABILITY = {itemVisiblePercentThreshold: 75, minimumViewTime: 0}

export interface CarouselItem<Data> {
  key: string
  data: Data
  /** Wins over the carousel's own. */
  renderer?(data: Data): ReactNode
}

/**
 * Handed on to the list. They are spread first there, so the props that the carousel sets itself
 * win over them.
 */
type ListProps = 'initialNumToRender' | 'keyExtractor' | 'onScrollToIndexFailed' | 'renderScrollComponent'

export interface CarouselProps<Data> extends Pick<FlatListProps<CarouselItem<Data>>, ListProps> {
  items: CarouselItem<Data>[]
  renderer?(data: Data): ReactNode
  /** Of each slide's wrapper. */
  renderStyle?: StyleProp<ViewStyle>
  /** How far from the list's start a slide stops. */
  viewOffset?: number
  paddingHorizontal?: number
  onSlideChanged?(index: number): void
}

/** Its own recogniser is off: it scrolls nothing, yet would take a fast swipe away from the carousel. */
const drawScrollView = (props: ScrollViewProps) => <ScrollView {...props} enabled={false} />

/** Slides that a swipe moves one at a time, with dots under them. */
export function Carousel<Data>({
  items,
  renderer,
  renderStyle,
  viewOffset = 25,
  initialNumToRender = 15,
  paddingHorizontal,
  onSlideChanged,
  renderScrollComponent = drawScrollView,
  ...listProps
}: CarouselProps<Data>) {
  const {spaces, INTERNAL_highlightStyle} = useTheme()
  const list = useRef<FlatList<CarouselItem<Data>>>(null)
  // Follows what the list reports as visible, not the swipe itself: a swipe asks for a scroll, and
  // the dots move when the next slide comes into view.
  const [currentSlide, setCurrentSlide] = useState(0)
  // -1 when there are no slides.
  const lastSlide = items.length - 1

  // FlatList throws when `onViewableItemsChanged` changes after mounting, so this handler has to
  // keep one identity while still calling the latest `onSlideChanged`.
  const followVisible = usePersistCallback(({viewableItems}: {viewableItems: ViewToken[]}) => {
    // Of several visible slides the last one counts. With none visible there is no index, and the
    // current slide stays as it was.
    const index = viewableItems.at(-1)?.index
    if (typeof index !== 'number') return
    setCurrentSlide(index)
    onSlideChanged?.(index)
  })
  // With 5 slides, a step of 1 from slide 4 is clamped back to 4, so a swipe past the end scrolls
  // to the same slide. An empty carousel returns early: the clamp would have no valid index to
  // give, and `scrollToIndex` throws on one out of range.
  const scrollBy = usePersistCallback((step: number) => {
    if (lastSlide < 0) return
    list.current?.scrollToIndex({index: clamp(currentSlide + step, 0, lastSlide), animated: true, viewOffset})
  })
  // The gesture is rebuilt whenever its callback changes, one more reason for `scrollBy` to be
  // persistent.
  const swipe = useSlideSwipe(scrollBy)

  return (
    <GestureDetector gesture={swipe} touchAction="pan-y">
      <View style={styles.carousel}>
        <FlatList
          {...listProps}
          ref={list}
          data={items}
          horizontal
          scrollEnabled={false}
          showsHorizontalScrollIndicator={false}
          removeClippedSubviews={false}
          initialNumToRender={initialNumToRender}
          renderScrollComponent={renderScrollComponent}
          contentContainerStyle={[styles.slides, {paddingHorizontal}]}
          viewabilityConfig={VIEWABILITY}
          onViewableItemsChanged={followVisible}
          renderItem={({item, index}) => (
            <View style={[index < lastSlide && styles.gap, renderStyle, INTERNAL_highlightStyle]}>
              {(item.renderer ?? renderer)?.(item.data)}
            </View>
          )}
        />
        <CarouselIndicator
          slidesNumber={items.length}
          currentSlide={currentSlide}
          style={{marginTop: spaces[6]}}
        />
      </View>
    </GestureDetector>
  )
}

const styles = StyleSheet.create({
  carousel: {flex: 1},
  slides: {flexGrow: 1},
  gap: {marginRight: CAROUSEL_MARGIN_BETWEEN_ITEMS},
})
