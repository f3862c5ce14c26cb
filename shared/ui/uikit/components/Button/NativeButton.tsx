/*
 * Draws a button on the toolkit's `Pressable`, whose `pressed` state reaches the tint through a
 * render.
 */
import {Pressable} from 'react-native'
import {asButton} from '~/platform/secondTap'
import {PressTint} from './PressTint'
import type {PressEngineProps} from './pressEngine'

export function NativeButton({
  isBlocked,
  backgroundColor,
  onPressWorklet,
  gestureTestId,
  children,
  ...pressableProps
}: PressEngineProps) {
  // `onPressWorklet` and `gestureTestId` were taken out above, since `Pressable` has no use for
  // them.
  return (
    <Pressable ref={asButton} role="button" {...pressableProps} disabled={isBlocked}>
      {({pressed}) => (
        <>
          <PressTint color={backgroundColor} isPressed={pressed} />
          {children}
        </>
      )}
    </Pressable>
  )
}
