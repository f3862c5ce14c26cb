/*
 * Wraps Reanimated's ScrollView for use in a sheet; the cast shows callers the plain React Native
 * props and reference.
 */
import type {ReactElement, Ref} from 'react'
import type {ScrollView, ScrollViewProps} from 'react-native'
import Animated from 'react-native-reanimated'
import {SCROLLABLE_TYPE} from '../constants'
import {createMicroBottomSheetScrollableComponent} from './createMicroBottomSheetScrollableComponent'

export const MicroBottomSheetScrollView = createMicroBottomSheetScrollableComponent(
  SCROLLABLE_TYPE.SCROLLVIEW,
  Animated.ScrollView,
) as (props: ScrollViewProps & {ref?: Ref<ScrollView>}) => ReactElement
