import {useIsFocused} from '@react-navigation/native'
import {usePersistCallback} from '@vandro/hooks'
import {useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {noop} from '@vandro/utils'
import {useEffect, useRef} from 'react'
import type {ScrollView, View} from 'react-native'

const GAP_ABOVE = 10

/**
 * Brings the geography into view when the route asks for it. The blocks above load by themselves and push it down, so the
 * page follows it until the specialist touches the page or leaves the tab.
 */
export function useScrollToGeo() {
  const navigation = useRkeNavigation()
  const isAsked = useRkeRoute<'profileScreen'>().params?.scrollToGeo
  const isFocused = useIsFocused()
  const isFollowing = useRef(false)
  const scrollView = useRef<ScrollView>(null)
  /** All that scrolls. A measure against it doesn't depend on how far the page is scrolled already. */
  const content = useRef<View>(null)
  const marker = useRef<View>(null)

  const follow = usePersistCallback(() => {
    if (!isFollowing.current || !content.current) return
    marker.current?.measureLayout(
      content.current,
      (_left, top) => scrollView.current?.scrollTo({y: Math.max(0, top - GAP_ABOVE)}),
      noop,
    )
  })

  useEffect(() => {
    if (!isFocused) isFollowing.current = false
    if (!isFocused || !isAsked) return
    isFollowing.current = true
    navigation.setParams({scrollToGeo: undefined})
    follow()
  }, [isFocused, isAsked, navigation, follow])

  return {
    content,
    marker,
    scrollProps: {
      ref: scrollView,
      onContentSizeChange: follow,
      onTouchStart() {
        isFollowing.current = false
      },
    },
  }
}
