import {useMemo} from 'react'
import {cancelAnimation, useSharedValue} from 'react-native-reanimated'
import {animate} from './animate'
import {ANIMATION_SOURCE, ANIMATION_STATE} from './constants'

/** The sheet's position, and who is moving it. Both operations may start on either thread. */
export function usePositionAnimation(initialPosition: number) {
  const animatedPosition = useSharedValue(initialPosition)
  const animatedAnimationState = useSharedValue<ANIMATION_STATE>(ANIMATION_STATE.IDLE)
  const animatedAnimationSource = useSharedValue<ANIMATION_SOURCE>(ANIMATION_SOURCE.MOUNT)

  return useMemo(() => {
    const rest = () => {
      'worklet'
      animatedAnimationSource.value = ANIMATION_SOURCE.NONE
      animatedAnimationState.value = ANIMATION_STATE.IDLE
    }

    const stopAnimation = () => {
      'worklet'
      cancelAnimation(animatedPosition)
      rest()
    }

    /** The completion is not called for an animation that another one replaces. */
    const animateToPosition = (
      position: number,
      source: ANIMATION_SOURCE,
      velocity = 0,
      onComplete?: (isFinished: boolean) => void,
    ) => {
      'worklet'
      // An animation that has not moved the sheet yet is about to, so it must be replaced too.
      if (animatedAnimationState.value === ANIMATION_STATE.RUNNING) stopAnimation()
      else if (animatedPosition.value === position) return

      animatedAnimationState.value = ANIMATION_STATE.RUNNING
      animatedAnimationSource.value = source
      animatedPosition.value = animate(animatedPosition.value, position, velocity, isFinished => {
        'worklet'
        if (!isFinished) return
        rest()
        onComplete?.(true)
      })
    }

    return {
      animatedPosition,
      animatedAnimationState,
      animatedAnimationSource,
      animateToPosition,
      stopAnimation,
    }
  }, [animatedPosition, animatedAnimationState, animatedAnimationSource])
}
