import {type PropsWithChildren, useEffect, useState} from 'react'
import {Animated, Easing, Pressable, StyleSheet, useWindowDimensions} from 'react-native'
import {TransparentModal} from '~/shared/ui/uikit/components/TransparentModal/TransparentModal'
import {type Drag, VerticalDrag} from './VerticalDrag'

export const DEFAULT_ANIMATION_OUT_TIMING = 300

const ANIMATION_IN_TIMING = 300
const CLOSING_DISTANCE = 100
const CLOSING_SPEED = 1

export interface BottomModalProps extends PropsWithChildren {
  isVisible?: boolean
  /** Asks the owner to hide it: after a swipe, the back button or a press on the backdrop. */
  onClose?: () => void
  backdropColor?: string
  backdropOpacity?: number
  /** A drag down closes it. A scroll view among the children must be one of `listsInSheet`. */
  isSwipeable?: boolean
}

/** Raises its children from the bottom edge, over a dimmed screen. */
export function BottomModal({
  isVisible = false,
  onClose,
  backdropColor = 'black',
  backdropOpacity = 0.7,
  isSwipeable,
  children,
}: BottomModalProps) {
  const {height} = useWindowDimensions()
  const [progress] = useState(() => new Animated.Value(0))
  const [dragged] = useState(() => new Animated.Value(0))
  const [isOnScreen, setOnScreen] = useState(isVisible)
  const [swipes, setSwipes] = useState(0)
  if (isVisible && !isOnScreen) setOnScreen(true)

  useEffect(() => {
    if (!isOnScreen) return
    const move = isVisible
      ? {toValue: 1, duration: ANIMATION_IN_TIMING, easing: Easing.out(Easing.cubic)}
      : {toValue: 0, duration: DEFAULT_ANIMATION_OUT_TIMING, easing: Easing.in(Easing.quad)}
    const run = Animated.timing(progress, {...move, useNativeDriver: false})
    run.start(({finished}) => {
      if (!finished || isVisible) return
      dragged.setValue(0)
      setOnScreen(false)
    })
    return () => run.stop()
  }, [isVisible, isOnScreen, progress, dragged])

  // A swipe that was too short, or after which the owner keeps the modal, goes back.
  useEffect(() => {
    if (swipes > 0 && isVisible)
      Animated.spring(dragged, {toValue: 0, bounciness: 0, useNativeDriver: false}).start()
  }, [swipes, isVisible, dragged])

  function release({distance, speed}: Drag) {
    if (distance > CLOSING_DISTANCE || (distance > 0 && speed > CLOSING_SPEED)) close()
    setSwipes(swipes + 1)
  }

  function close() {
    if (isVisible) onClose?.()
  }

  const opacity = Animated.multiply(progress, backdropOpacity)
  const translateY = Animated.add(
    dragged,
    progress.interpolate({inputRange: [0, 1], outputRange: [height, 0]}),
  )
  return (
    <TransparentModal visible={isOnScreen} onRequestClose={close}>
      <Animated.View style={[StyleSheet.absoluteFill, {backgroundColor: backdropColor, opacity}]}>
        <Pressable
          testID="modal_backdrop"
          tabIndex={-1}
          style={[StyleSheet.absoluteFill, styles.backdrop]}
          onPress={close}
        />
      </Animated.View>
      <VerticalDrag
        down={isSwipeable}
        onMove={distance => dragged.setValue(Math.max(distance, 0))}
        onEnd={release}
      >
        <Animated.View style={[styles.layer, {transform: [{translateY}]}]}>{children}</Animated.View>
      </VerticalDrag>
    </TransparentModal>
  )
}

const styles = StyleSheet.create({
  // A browser moves the focus here, and would frame the screen when the modal opens without a touch.
  backdrop: {outlineStyle: 'solid', outlineWidth: 0},
  layer: {flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none'},
})
