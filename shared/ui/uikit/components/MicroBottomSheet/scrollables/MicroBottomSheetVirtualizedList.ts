// No screen reaches this, only the gallery.
import {memo, type ReactElement, type Ref} from 'react'
import {VirtualizedList, type VirtualizedListProps} from 'react-native'
import Animated from 'react-native-reanimated'
import {SCROLLABLE_TYPE} from '../constants'
import {createMicroBottomSheetScrollableComponent} from './createMicroBottomSheetScrollableComponent'

type List = <Item>(props: VirtualizedListProps<Item> & {ref?: Ref<VirtualizedList<Item>>}) => ReactElement

/**
 * Reanimated has no ready-made animated VirtualizedList, so one is made here, at module level:
 * made during a render, it would be a new type each time and remount the list.
 */
export const MicroBottomSheetVirtualizedList = memo(
  createMicroBottomSheetScrollableComponent(
    SCROLLABLE_TYPE.VIRTUALIZEDLIST,
    Animated.createAnimatedComponent(VirtualizedList),
  ),
) as List
