/*
 * Adds a cover to the picture that appears when loading starts and fades when it ends. The load
 * handlers write a shared value, and the cover's animated style reads it.
 */
import {useCallback} from 'react'
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated'
import {useSkeletonStyle} from '../Skeleton/useSkeletonStyle'
import {BaseImage, type BoxedPictureProps} from './BaseImage'

const FADE_MS = 200

export function ImageWithSkeleton({onLoadStart, onLoadEnd, ...rest}: BoxedPictureProps) {
  // Not state: a list of pictures would be drawn again for each that arrives.
  const isLoading = useSharedValue(false)
  // The callback serves as a component type. A new function at each render would make React
  // unmount the cover and mount another.
  const Cover = useCallback(() => <FadingSkeleton isLoading={isLoading} />, [isLoading])
  return (
    <BaseImage
      {...rest}
      SkeletonComponent={Cover}
      onLoadStart={() => {
        isLoading.set(true)
        onLoadStart?.()
      }}
      onLoadEnd={() => {
        isLoading.set(false)
        onLoadEnd?.()
      }}
    />
  )
}

function FadingSkeleton({isLoading}: {isLoading: SharedValue<boolean>}) {
  // The cover appears at once and takes 200 ms to fade.
  const fade = useAnimatedStyle(() => ({
    opacity: isLoading.value ? withTiming(1, {duration: 0}) : withTiming(0, {duration: FADE_MS}),
  }))
  return <Animated.View testID="uiSkeleton" style={[useSkeletonStyle(true), fade]} />
}
