import type {ComponentType} from 'react'
import {Pressable, type ViewProps} from 'react-native'
import {useGestureType} from '../../Button/GestureTypeProvider'
import {TouchableWithoutFeedbackGesture} from '../../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'

/** A tile and its close button use the same touch system: of two systems, both would take one tap. */
export function useTapArea(): ComponentType<ViewProps & {onPress?: () => void}> {
  return useGestureType() === 'native' ? Pressable : TouchableWithoutFeedbackGesture
}
