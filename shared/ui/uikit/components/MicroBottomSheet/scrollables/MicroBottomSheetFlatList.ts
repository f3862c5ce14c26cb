/*
 * Wraps Reanimated's FlatList for use in a sheet, and offers it plain and memoised.
 */
import {memo, type ReactElement, type Ref} from 'react'
import type {FlatList, FlatListProps} from 'react-native'
import Animated from 'react-native-reanimated'
import {SCROLLABLE_TYPE} from '../constants'
import {createMicroBottomSheetScrollableComponent} from './createMicroBottomSheetScrollableComponent'

type List = <Item>(props: FlatListProps<Item> & {ref?: Ref<FlatList<Item>>}) => ReactElement

/**
 * The cast brings back the `Item` parameter, which the factory's return type doesn't carry.
 */
export const MicroBottomSheetFlatListComponent = createMicroBottomSheetScrollableComponent(
  SCROLLABLE_TYPE.FLATLIST,
  Animated.FlatList,
) as List

export const MicroBottomSheetFlatList = memo(MicroBottomSheetFlatListComponent) as List
