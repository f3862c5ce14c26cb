import {usePersistCallback} from '@vandro/hooks'
import type {ReactElement, Ref} from 'react'
import type {NativeScrollEvent, NativeSyntheticEvent, ScrollView, ScrollViewProps} from 'react-native'
import Animated, {useAnimatedScrollHandler} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {SCROLLABLE_TYPE} from '../constants'
import {createMicroBottomSheetScrollableComponent} from './createMicroBottomSheetScrollableComponent'

type Props = ScrollViewProps & {ref?: Ref<ScrollView>}

/** Gets the payload of each scroll event, on the UI thread. */
type ScrollWorklet = (event: NativeScrollEvent) => void

const SheetScrollView = createMicroBottomSheetScrollableComponent(
  SCROLLABLE_TYPE.SCROLLVIEW,
  Animated.ScrollView,
) as (props: Props) => ReactElement

export function MicroBottomSheetScrollView({
  onScrollWorklet,
  ...props
}: Props & {onScrollWorklet?: ScrollWorklet}) {
  return onScrollWorklet ? (
    <WithWorklet {...props} worklet={onScrollWorklet} />
  ) : (
    <SheetScrollView {...props} />
  )
}

/** For a list that draws its rows in a scroll view of the caller's. */
export const renderSheetScrollView = (props: ScrollViewProps) => <MicroBottomSheetScrollView {...props} />

/** A view has one scroll handler, so the owner's `onScroll` gets the payload handed over from the worklet. */
function WithWorklet({worklet, onScroll, ...props}: Props & {worklet: ScrollWorklet}) {
  const hasListener = onScroll !== undefined
  const tellOwner = usePersistCallback((nativeEvent: NativeScrollEvent) =>
    onScroll?.({nativeEvent} as NativeSyntheticEvent<NativeScrollEvent>),
  )
  const handleScroll = useAnimatedScrollHandler(
    event => {
      worklet(event)
      if (hasListener) scheduleOnRN(tellOwner, event)
    },
    [worklet, hasListener, tellOwner],
  )
  return <SheetScrollView {...props} onScroll={handleScroll} />
}
