/*
 * Fades and scales its children on one shared progress; leaving out `visible` means shown, while
 * an explicit null is passed on as it is.
 */
import {memo} from 'react'
import type {Animated} from 'react-native'
import {type AppearProps, UniversalAppearAnimation} from './UniversalAppearAnimation'

const fadeAndScale = (progress: Animated.Value) => ({opacity: progress, transform: [{scale: progress}]})

export const OpacityScaleAppear = memo(function OpacityScaleAppear({visible = true, ...rest}: AppearProps) {
  return <UniversalAppearAnimation {...rest} visible={visible} styleAnimationInterpolation={fadeAndScale} />
})
