import {useIsFocused} from '@react-navigation/native'
import {useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {type RefObject, useEffect, useRef} from 'react'
import type {ScrollView, View} from 'react-native'

/** The blocks above the geography load by themselves, and have taken their height by then. */
const SETTLING_MS = 1000

const GAP_ABOVE = 10

interface Options {
  containerRef: RefObject<Pick<ScrollView, 'scrollTo'> | null>
  /** All that scrolls. A measure against it doesn't depend on how far the page is scrolled already. */
  contentRef: RefObject<View | null>
  isProfileScreenItemsLoaded: boolean
}

/** Brings the marker into view when the route asks for it, once for each visit of the tab. */
export function useScrollToGeo({containerRef, contentRef, isProfileScreenItemsLoaded}: Options) {
  const navigation = useRkeNavigation()
  const isAsked = useRkeRoute<'profileScreen'>().params?.scrollToGeo
  const isFocused = useIsFocused()
  const scrollToGeoRefMarker = useRef<View>(null)
  const hasScrolled = useRef(false)

  useEffect(() => {
    if (!isFocused) hasScrolled.current = false
    if (!isFocused || !isAsked || !isProfileScreenItemsLoaded || hasScrolled.current) return

    setTimeout(() => {
      const content = contentRef.current
      navigation.setParams({scrollToGeo: undefined})
      if (!content) return
      hasScrolled.current = navigation.isFocused()
      scrollToGeoRefMarker.current?.measureLayout(
        content,
        (_left, top) => containerRef.current?.scrollTo({y: Math.max(0, top - GAP_ABOVE)}),
        noop,
      )
    }, SETTLING_MS)
  }, [isFocused, isAsked, isProfileScreenItemsLoaded, navigation, containerRef, contentRef])

  return {scrollToGeoRefMarker}
}
