/*
 * Turns the movement of a finger into positions of the sheet and, on release, either closes it or
 * sends it back up. The handlers run as worklets on the shared values of the sheet's context, so a
 * drag needs no render.
 */
import {useMemo} from 'react'
import {clamp} from 'react-native-reanimated'
import {scheduleOnRN} from 'react-native-worklets'
import {dropPress} from '~/platform/touch/dropPress'
import {ANIMATION_SOURCE, ANIMATION_STATE, OPEN_POSITION} from '../constants'
import {useMicroBottomSheetContext} from '../MicroBottomSheetContext'
import {closesOnRelease} from './closesOnRelease'
import type {PanHandlers} from './useGestureHandler'

/** What a drag does to the sheet. */
export function useGestureEventsHandlers(): PanHandlers {
  const sheet = useMicroBottomSheetContext()

  return useMemo(() => {
    const {animatedPosition, animatedClosedPosition, animatedAnimationState, animatedAnimationSource} = sheet
    const {animatedScrollableContentOffsetY, animatedScrollableTouched} = sheet
    const {animateToPosition, stopAnimation, close} = sheet

    // An opening or a closing runs to its end: the owner is waiting for it.
    const isAnimating = () => {
      'worklet'
      return animatedAnimationState.value === ANIMATION_STATE.RUNNING
    }

    return {
      handleOnStart: () => {
        'worklet'
        // Only the way back after a drag may be interrupted: a new finger catches the sheet where
        // it is.
        if (animatedAnimationSource.value === ANIMATION_SOURCE.GESTURE) stopAnimation()
      },
      handleOnChange: ({changeY}) => {
        'worklet'
        // A list that was touched and isn't at its top keeps the finger while the sheet is fully
        // open. Once the sheet has left that place, the drag goes on whatever the list's offset.
        const isListScrolling = animatedScrollableTouched.value && animatedScrollableContentOffsetY.value > 0
        if (isAnimating() || (isListScrolling && animatedPosition.value === OPEN_POSITION)) return
        // The last point is left to the closing animation, whose end tells the owner.
        const lowest = animatedClosedPosition.value - 1
        animatedPosition.value = clamp(animatedPosition.value + changeY, OPEN_POSITION, lowest)
      },
      handleOnEnd: ({velocityY}) => {
        'worklet'
        scheduleOnRN(dropPress)
        if (isAnimating() || animatedPosition.value === OPEN_POSITION) return
        // At a height of 600 the limit is 240. Released at 150 with a speed of 500, the sheet
        // would coast to 250 and closes; with 400 it would reach 230 and goes back.
        if (closesOnRelease(animatedPosition.value, velocityY, animatedClosedPosition.value)) close()
        else animateToPosition(OPEN_POSITION, ANIMATION_SOURCE.GESTURE, velocityY)
      },
      handleOnFinalize: () => {
        'worklet'
        // Cleared here and not in `handleOnEnd`, because a pan that never became active is
        // finalized too.
        animatedScrollableTouched.value = false
      },
    }
  }, [sheet])
}
