import type {Ref} from 'react'
import {View, type ViewProps} from 'react-native'
import {useSkeletonStyle} from './useSkeletonStyle'

export interface SkeletonProps extends ViewProps {
  /** Fills the parent. Otherwise the block has only the size that `style` gives it. */
  cover?: boolean
  ref?: Ref<View>
}

/** A grey block in the place of what is still loading. */
export function Skeleton({cover, style, ...rest}: SkeletonProps) {
  return <View testID="uiSkeleton" style={[useSkeletonStyle(cover), style]} {...rest} />
}
