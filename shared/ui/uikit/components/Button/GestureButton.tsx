/*
 * Draws a button whose presses come from a gesture recogniser. `animate` is handed over as a
 * worklet, so the tint follows the finger without a React render.
 */
import {asButton} from '~/platform/secondTap'
import {TouchableWithoutFeedbackGesture} from '../TouchableWithoutFeedbackGesture/TouchableWithoutFeedbackGesture'
import {FeedbackBackdrop} from './FeedbackBackdrop'
import type {PressEngineProps} from './pressEngine'
import {useFeedbackAnimation} from './useFeedbackAnimation'

export function GestureButton({
  isBlocked,
  backgroundColor,
  gestureTestId = 'uiButtonPan',
  children,
  ...touchableProps
}: PressEngineProps) {
  const {animate, opacityAnimatedStyle} = useFeedbackAnimation()
  // `disabled` comes after the spread, so a caller's props can't unblock the button, whereas
  // `role` and `accessible` before it can be replaced.
  return (
    <TouchableWithoutFeedbackGesture
      ref={asButton}
      accessible
      role="button"
      aria-disabled={isBlocked}
      {...touchableProps}
      gestureTestId={gestureTestId}
      disabled={isBlocked}
      onPressedChangeWorklet={animate}
    >
      <FeedbackBackdrop testID="uiButtonBackdrop" color={backgroundColor} style={opacityAnimatedStyle} />
      {children}
    </TouchableWithoutFeedbackGesture>
  )
}
