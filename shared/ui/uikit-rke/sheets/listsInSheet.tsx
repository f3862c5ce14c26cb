/*
 * Wraps the FlatList and ScrollView of a sheet so that one finger can move either the list or the
 * sheet. Both wrappers pass their list and props to one hook, which reads the drag state from the
 * sheet's context and returns a native gesture and the scroll props to lay over the caller's. The
 * list reports back through that context: whether it is touched, and how far it has scrolled.
 * Without a sheet around them they scroll as ordinary lists.
 */
import {type Ref, type RefObject, use, useEffect, useMemo} from 'react'
import {FlatList, type FlatListProps, ScrollView, type ScrollViewProps} from 'react-native'
import {Gesture, GestureDetector} from 'react-native-gesture-handler'
import {leavePullDown, type Scrollable} from '~/platform/touch/leavePullDown'
import {useCombinedRef} from '~/shared/ui/uikit/hooks/useCombinedRef'
import {SheetDragContext} from './VerticalDrag'

type ScrollProps = Pick<ScrollViewProps, 'scrollEnabled' | 'scrollEventThrottle' | 'onScroll'>

/** A list scrolls only once its sheet is fully open, and goes back to its top before it leaves a finger to the sheet. */
function useScrollInSheet(
  list: RefObject<Scrollable | null>,
  {scrollEnabled = true, scrollEventThrottle = 16, onScroll}: ScrollProps,
) {
  const drag = use(SheetDragContext)

  // Memoised, so the gesture is rebuilt only when the sheet's drag state is replaced, not at each
  // render.
  const gesture = useMemo(() => {
    const scrolling = Gesture.Native().shouldCancelWhenOutside(false).disallowInterruption(true)
    if (!drag) return scrolling
    const {pan, isListTouched} = drag
    // The list's scrolling waits until the sheet's pan has failed, so the sheet gets the first
    // claim on a finger.
    return (
      scrolling
        .requireExternalGestureToFail(pan)
        .onTouchesDown(() => {
          'worklet'
          isListTouched.value = true
        })
        // An iPhone tells of no end where the list hasn't scrolled.
        .onTouchesUp(() => {
          'worklet'
          isListTouched.value = false
        })
        .onFinalize(() => {
          'worklet'
          isListTouched.value = false
        })
    )
  }, [drag])

  // Taken out of `drag` so that the effect below depends on the offset alone. If it depended on
  // all of `drag`, a new drag object would zero the offset of a list that is still scrolled.
  const listOffset = drag?.listOffset
  useEffect(() => {
    const stopLeaving = list.current ? leavePullDown(list.current) : undefined
    return () => {
      stopLeaving?.()
      // The next one starts at its top.
      listOffset?.set(0)
    }
  }, [list, listOffset])

  // While the sheet takes upward drags, scrolling stays off even if the caller enables it; with no
  // sheet the caller's value decides.
  const props: ScrollProps = {
    scrollEnabled: scrollEnabled && !drag?.takesDragUp,
    scrollEventThrottle,
    onScroll(event) {
      listOffset?.set(event.nativeEvent.contentOffset.y)
      onScroll?.(event)
    },
  }
  return {gesture, props}
}

export function SheetFlatList<Item>({
  forwardRef,
  ...listProps
}: FlatListProps<Item> & {forwardRef?: Ref<FlatList<Item>>}) {
  const [list, setList] = useCombinedRef(forwardRef)
  // These props are spread after the caller's and replace them, which is why the hook calls the
  // caller's `onScroll` itself.
  const {gesture, props} = useScrollInSheet(list, listProps)
  return (
    <GestureDetector gesture={gesture}>
      <FlatList keyboardShouldPersistTaps="handled" {...listProps} {...props} ref={setList} />
    </GestureDetector>
  )
}

export function SheetScrollView({
  forwardRef,
  ...viewProps
}: ScrollViewProps & {forwardRef?: Ref<ScrollView>}) {
  const [view, setView] = useCombinedRef(forwardRef)
  const {gesture, props} = useScrollInSheet(view, viewProps)
  return (
    <GestureDetector gesture={gesture}>
      <ScrollView keyboardShouldPersistTaps="handled" {...viewProps} {...props} ref={setView} />
    </GestureDetector>
  )
}
