import {useFocusEffect, useNavigation, useScrollToTop} from '@react-navigation/native'
import type {FlashListRef} from '@shopify/flash-list'
import {useUpdateEffect} from '@vandro/hooks'
import {IS_IOS} from '@vandro/utils-rn'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useCallback, useRef} from 'react'
import {useAnimatedScrollHandler, useSharedValue} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {
  type BoardListRow,
  isHeaderCollapsedAtom,
  isLoadingOrdersAtom,
  isRefreshingOrdersAtom,
} from '~/entities/ke-orders-entity'
import {STORIES_HEIGHT} from '~/modules/stories'
import {ORDER_NAVBAR_HEIGHT, ORDERS_REFRESH_CONTROL_HEIGHT} from '../header/sizes'

/** Beyond this offset the stories have left the screen. */
const COLLAPSED_OFFSET = ORDER_NAVBAR_HEIGHT + STORIES_HEIGHT

/** iOS draws its spinner above the content. */
const LOADING_OFFSET = IS_IOS ? -ORDERS_REFRESH_CONTROL_HEIGHT : 0

/** Where the list stands: who follows it, and what sends it back to its top. */
export function useBoardScroll(onScrolled: () => void) {
  const listRef = useRef<FlashListRef<BoardListRow>>(null)
  const offset = useSharedValue(0)

  const onScrollListener = useCallback(
    (y: number) => {
      onScrolled()
      const {get, set} = getDefaultStore()
      const isCollapsed = y > COLLAPSED_OFFSET
      if (isCollapsed !== get(isHeaderCollapsedAtom)) set(isHeaderCollapsedAtom, isCollapsed)
    },
    [onScrolled],
  )
  const onScroll = useAnimatedScrollHandler(({contentOffset}) => {
    offset.set(contentOffset.y)
    scheduleOnRN(onScrollListener, contentOffset.y)
  })

  const scrollToTop = useCallback(() => listRef.current?.scrollToOffset({offset: 0, animated: true}), [])
  // A press on the tab that is open already.
  useScrollToTop(useRef({scrollToTop}))

  // A list under another screen can't be relied on to scroll, so it is put to its top on return.
  const navigation = useNavigation()
  const isTopDue = useRef(false)
  const showNewList = () => {
    if (navigation.isFocused()) scrollToTop()
    else isTopDue.current = true
  }
  useFocusEffect(
    useCallback(() => {
      if (isTopDue.current) listRef.current?.scrollToOffset({offset: 0, animated: false})
      isTopDue.current = false
    }, []),
  )

  const isLoading = useAtomValue(isLoadingOrdersAtom)
  const hasJumped = useRef(false)
  useUpdateEffect(() => {
    if (isLoading) listRef.current?.scrollToOffset({offset: LOADING_OFFSET, animated: false})
    // The first page is shown before its load ends: whoever has begun to read it stays where they are.
    else if (hasJumped.current) showNewList()
    hasJumped.current = isLoading && listRef.current !== null
  }, [isLoading])

  const isRefreshing = useAtomValue(isRefreshingOrdersAtom)
  useUpdateEffect(() => {
    if (!isRefreshing) showNewList()
  }, [isRefreshing])

  return {listRef, offset, onScroll, scrollToTop}
}
