import {usePersistCallback} from '@vandro/hooks'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {type RefObject, useRef, useState} from 'react'
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type LayoutRectangle,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type View,
} from 'react-native'
import {getLayoutHeight} from '~/shared/ui/uikit'

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>

/** Tells where the card's title is, as the content that holds it scrolls under the navigation bar. */
export function useIsFirstScrollViewElementVisible(content: RefObject<View | null>) {
  // Until the title is measured, nothing counts as scrolled away.
  const offsets = useRef({touch: Number.POSITIVE_INFINITY, element: Number.POSITIVE_INFINITY})
  const title = useRef<{element: View; layout: LayoutRectangle}>(null)
  const [isElementVisible, setIsElementVisible] = useState(true)
  const [isElementTouchedByNavBar, setIsElementTouchedByNavBar] = useState(false)

  // Against the content and not the window, where the screen's slide or a scroll would falsify the measure.
  function measure() {
    if (!title.current || !content.current) return
    const {element, layout} = title.current
    element.measureLayout(content.current, (_left, top) => {
      offsets.current = {touch: top - layout.y, element: top + layout.height}
    })
  }

  const onElementLayoutChange = usePersistCallback((event: LayoutChangeEvent, element: View | null) => {
    title.current = element && {element, layout: event.nativeEvent.layout}
    measure()
  })

  function onScroll({nativeEvent: {contentOffset}}: ScrollEvent) {
    setIsElementVisible(contentOffset.y < offsets.current.element)
    setIsElementTouchedByNavBar(contentOffset.y >= offsets.current.touch)
  }

  const resetState = usePersistCallback(() => {
    title.current = null
    setIsElementVisible(true)
    setIsElementTouchedByNavBar(false)
  })

  return {
    onScroll,
    onElementLayoutChange,
    /** After a bid other orders appear above the title and move it, without a new layout of its own. */
    onContentLayoutChange: measure,
    isElementVisible,
    isElementTouchedByNavBar,
    resetState,
  }
}

/** @unreached */
export function useContentFitsContainer() {
  const [containerHeight, setContainerHeight] = useState(0)
  const [contentHeight, setContentHeight] = useState(0)
  return {
    containerHeight,
    isContentFitsContainer: contentHeight < containerHeight,
    onContainerLayoutChange: (event: LayoutChangeEvent) => setContainerHeight(getLayoutHeight(event)),
    onContentLayoutChange: (event: LayoutChangeEvent) => setContentHeight(getLayoutHeight(event)),
  }
}

/**
 * For buttons that lie in the scrolled content: they count as fixed, and `fixed` is 1, while their place is below the
 * screen. No screen reaches this.
 */
export function useIsActionsFixed(
  containerHeight: number,
  content: RefObject<View | null>,
  fixed: Animated.Value,
) {
  const place = useRef({bottom: 0, offset: 0})
  const [isFooterFixed, setIsFooterFixed] = useState<boolean>()

  function evaluate(offset: number) {
    place.current.offset = offset
    const isFixed = offset + containerHeight < place.current.bottom
    if (isFixed === isFooterFixed) return
    setIsFooterFixed(isFixed)
    Animated.timing(fixed, {
      toValue: isFixed ? 1 : 0,
      duration: 1,
      easing: Easing.linear,
      useNativeDriver: true,
    }).start()
  }

  function onScrollableActionsLayoutChange(_event: LayoutChangeEvent, actions: RefObject<View | null>) {
    if (!content.current) return
    actions.current?.measureLayout(
      content.current,
      (_left, top, _width, height) => {
        place.current.bottom = top + height
        evaluate(place.current.offset)
      },
      () =>
        logger.warn(
          {tags: [DomainEnum.KE_ORDER]},
          `${LogTags.Order} Couldnt get measureLayout of order card action block`,
        ),
    )
  }

  return {
    isFooterFixed: Boolean(isFooterFixed),
    onScroll: ({nativeEvent}: ScrollEvent) => evaluate(nativeEvent.contentOffset.y),
    onScrollableActionsLayoutChange,
  }
}
