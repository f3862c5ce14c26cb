/*
 * Draws a window-sized layer with a dimming overlay and, over it, a sheet that slides along one
 * shared position. The state made by `useSheet` goes down through a context, from which the
 * overlay and the drag handlers read and move that same position. A press on the overlay, the back
 * button and the owner's reference lead to the same `close`. The measured layout of the sheet's
 * body goes back to `useSheet`, and the keyboard's height is taken into account separately, as a
 * lift on top of the position.
 */
import {useEffect, useImperativeHandle, useLayoutEffect} from 'react'
import {StyleSheet, useWindowDimensions, View} from 'react-native'
import Animated, {useAnimatedStyle} from 'react-native-reanimated'
import {back} from '~/platform/back'
import {keyboard} from '~/platform/keyboard'
import {InsetsTaken} from '../../insets/InsetsTaken'
import {useKeyboard} from '../../keyboard/useKeyboard'
import {useTheme} from '../../theme/useTheme'
import {KeyboardOffset} from './components/KeyboardOffset'
import {MicroBottomSheetContent} from './components/MicroBottomSheetContent'
import {MicroBottomSheetHandle} from './components/MicroBottomSheetHandle'
import {MicroBottomSheetOverlay} from './components/MicroBottomSheetOverlay'
import {HANDLE_OVERLAP, MICRO_BOTTOM_SHEET_BORDER_RADIUS, OUT_OF_SIGHT} from './constants'
import {MicroBottomSheetGestureHandlersProvider} from './gestures/MicroBottomSheetGestureHandlersProvider'
import {MicroBottomSheetContext} from './MicroBottomSheetContext'
import type {MicroBottomSheetProps} from './types'
import {useSheet} from './useSheet'
import {useSheetGeometry} from './useSheetGeometry'

/** A layer as large as the app's window, with a sheet that slides up as soon as it is mounted. */
export function MicroBottomSheet({
  ref,
  type = 'fullHeight',
  initiallyOpened = false,
  transparentHandle = false,
  enableContentPanningGesture = true,
  enableHardwareBackRef,
  isOutOfSight = false,
  keyboardHandlingEnabled,
  backgroundColor,
  style,
  handleStyle,
  contentContainerStyle,
  testID,
  children,
  ...callbacks
}: MicroBottomSheetProps) {
  const theme = useTheme()
  const {width} = useWindowDimensions()
  const {windowHeight, highestSheet, paddingTop, fixedContentHeight} = useSheetGeometry(
    type,
    transparentHandle,
  )
  const fitsContent = type === 'contentHeight'
  const background = backgroundColor ?? theme.colors.backgroundPrimary

  // A sheet as high as its content has no height to announce before its layout, so it passes 0;
  // the other types know theirs in advance.
  const {context, open, close, onLayout} = useSheet({
    ...callbacks,
    expectedHeight: fitsContent ? 0 : fixedContentHeight,
    initiallyOpened,
    enableContentPanningGesture,
  })
  const {layout, animatedPosition, animatedAnimationSource} = context
  useImperativeHandle(ref, () => ({open, close}), [open, close])

  // Out of sight, the sheet gives up its subscription, so a back press can't close what the user
  // doesn't see. The flag is read at each press, so the owner can flip it without a render; a
  // missing reference counts as enabled.
  useEffect(() => {
    if (isOutOfSight) return
    return back.subscribe(() => {
      if (enableHardwareBackRef?.current === false) return false
      close()
      return true
    })
  }, [close, enableHardwareBackRef, isOutOfSight])

  const {keyboardHeight} = useKeyboard()
  // Only a content-height sheet is lifted, and no further than the space above it. With
  // `highestSheet` 800 and a keyboard of 350, a sheet of 300 rises by 350, but one of 600 rises by
  // just 200. The lift stays out of `animatedPosition`, so drags and dimming don't notice the
  // keyboard.
  const slide = useAnimatedStyle(() => {
    // Negative for a sheet that is too tall: its top stays where that of a full-height sheet is.
    const lift = fitsContent ? Math.min(keyboardHeight.value, highestSheet - layout.value.height) : 0
    return {transform: [{translateY: animatedPosition.value - lift}]}
  })
  // What the lift can't give, the content gives up: with 700 for the content and a keyboard of
  // 300, at most 398 remain. The overlap is taken off because `belowHandle` adds it as padding.
  // Other types keep their full height under the keyboard.
  const room = useAnimatedStyle(() =>
    fitsContent
      ? {maxHeight: fixedContentHeight - HANDLE_OVERLAP - keyboardHeight.value}
      : {height: fixedContentHeight},
  )

  // The gesture provider and the overlay read the sheet's context, so they must stay inside it.
  // The overlay comes before the body to be drawn beneath it, and `OUT_OF_SIGHT` comes last so
  // that a transform in `style` can't undo it.
  return (
    <MicroBottomSheetContext value={context}>
      <KeyboardCloser />
      <MicroBottomSheetGestureHandlersProvider>
        <View
          testID={testID}
          aria-hidden={isOutOfSight}
          style={[styles.layer, {width, height: windowHeight}, style, isOutOfSight && OUT_OF_SIGHT]}
        >
          <MicroBottomSheetOverlay animatedAnimationSource={animatedAnimationSource} onPress={close} />
          <Animated.View
            style={[styles.body, {paddingTop}, slide, theme.INTERNAL_highlightStyle]}
            onLayout={onLayout}
          >
            <MicroBottomSheetHandle
              withInset={type === 'screen'}
              isFullscreen={type === 'screen'}
              backgroundColor={transparentHandle ? 'transparent' : background}
              style={handleStyle}
            />
            <View
              style={[
                {backgroundColor: background},
                transparentHandle ? styles.underHandle : styles.belowHandle,
              ]}
            >
              <MicroBottomSheetContent enableContentPanningGesture={enableContentPanningGesture}>
                <Animated.View style={room}>
                  <View style={[fitsContent ? styles.shrinking : styles.filling, contentContainerStyle]}>
                    <InsetsTaken keyboard={fitsContent}>{children}</InsetsTaken>
                  </View>
                </Animated.View>
              </MicroBottomSheetContent>
            </View>
          </Animated.View>
          {keyboardHandlingEnabled && (
            <KeyboardOffset
              fullScreenHeight={fixedContentHeight}
              layout={layout}
              keyboardHeight={keyboardHeight}
            />
          )}
        </View>
      </MicroBottomSheetGestureHandlersProvider>
    </MicroBottomSheetContext>
  )
}

/** Closes the keyboard of the screen below. It is mounted before the content, in which a field may take the focus. */
function KeyboardCloser() {
  // Layout effects of siblings run in tree order, so this one precedes those of the content. It
  // has no dependencies: a later render doesn't take the keyboard from a field in the sheet.
  useLayoutEffect(() => keyboard.dismiss(), [])
  return null
}

/**
 * The reversed column rests the body on the bottom edge, so a translation of 0 is the open place,
 * and the layer clips what is pushed below it.
 */
const styles = StyleSheet.create({
  layer: {flexDirection: 'column-reverse', overflow: 'hidden'},
  body: {width: '100%'},
  filling: {flex: 1},
  // A scroll view in it scrolls what doesn't fit, and what lies beside that stays in its place.
  shrinking: {flexShrink: 1},
  belowHandle: {paddingTop: HANDLE_OVERLAP},
  underHandle: {
    borderTopLeftRadius: MICRO_BOTTOM_SHEET_BORDER_RADIUS,
    borderTopRightRadius: MICRO_BOTTOM_SHEET_BORDER_RADIUS,
    overflow: 'hidden',
  },
})
