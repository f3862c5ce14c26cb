/*
 * Wraps FlatList and ScrollView for a sheet with fixed heights, letting them scroll only when the
 * context says it is fully open. Touches and offsets go to the tracker in that context.
 */
import {type Ref, use, useEffect} from 'react'
import {FlatList, type FlatListProps, ScrollView, type ScrollViewProps} from 'react-native'
import {SheetContext} from './SheetContext'

/** The content scrolls only while the sheet is fully open: until then a drag moves the sheet. */
function useScrollInSheet({
  scrollEnabled = true,
  scrollEventThrottle = 16,
  onScroll,
}: ScrollViewProps): ScrollViewProps {
  // Null outside a sheet: the list then scrolls whenever its caller allows.
  const sheet = use(SheetContext)
  const scroll = sheet?.scroll
  // The effect does nothing but return `reset` as its cleanup, which runs at unmounting or when
  // the tracker changes.
  useEffect(() => scroll?.reset, [scroll])
  return {
    ...scroll?.touchProps,
    scrollEnabled: scrollEnabled && (sheet?.isFullyOpen ?? true),
    scrollEventThrottle,
    onScroll(event) {
      scroll?.noteScroll(event)
      onScroll?.(event)
    },
  }
}

export function BottomSheetDeprecatedFlatList<Item>({
  forwardRef,
  ...props
}: FlatListProps<Item> & {forwardRef?: Ref<FlatList<Item>>}) {
  return <FlatList {...props} {...useScrollInSheet(props)} ref={forwardRef} />
}

export function BottomSheetDeprecatedScrollView({
  forwardRef,
  ...props
}: ScrollViewProps & {forwardRef?: Ref<ScrollView>}) {
  return <ScrollView {...props} {...useScrollInSheet(props)} ref={forwardRef} />
}
