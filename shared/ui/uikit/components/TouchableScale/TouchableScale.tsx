import {useGestureType} from '../Button/GestureTypeProvider'
import type {TouchableScaleProps} from './pressScale'
import {TouchableScaleGesture} from './TouchableScaleGesture'
import {TouchableScaleNative} from './TouchableScaleNative'

/** Shrinks its content a little while the finger is down. */
export function TouchableScale(props: TouchableScaleProps) {
  return useGestureType() === 'native' ? (
    <TouchableScaleNative {...props} />
  ) : (
    <TouchableScaleGesture {...props} />
  )
}
