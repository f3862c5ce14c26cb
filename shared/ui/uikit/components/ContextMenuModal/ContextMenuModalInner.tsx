/*
 * Shows the options in a box over the screen, inside a transparent modal. A full-size view behind
 * the box catches touches beside it and closes the menu, as does the modal's own close request.
 * The opening hook places the box under the toggle button once its first layout is known, and
 * animates it from there.
 */
import type {ReactNode} from 'react'
import {type GestureResponderEvent, StyleSheet, View} from 'react-native'
import Animated, {type AnimatedRef} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {TransparentModal} from '../TransparentModal/TransparentModal'
import {useMenuOpening} from './useMenuOpening'

interface Props {
  options: ReactNode
  toggleButtonRef: AnimatedRef<View>
  horizontalPosition: 'left' | 'right'
  onClose: () => void
}

/** The open menu. */
export function ContextMenuModalInner({options, toggleButtonRef, horizontalPosition, onClose}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {spaces} = useTheme()
  // The shift to the left equals the box's inset in the sheet. At the left side the two cancel
  // out; at the right side they add up to two spaces from the edge.
  const opening = useMenuOpening(toggleButtonRef, spaces[2])

  function closeAtTouchEnd(event: GestureResponderEvent) {
    // A browser would follow the touch with a click on what the menu has uncovered.
    event.preventDefault()
    onClose()
  }

  // The catching view comes before the box and so lies under it: a touch on an option does not
  // reach it.
  return (
    <TransparentModal onRequestClose={onClose}>
      <View
        style={StyleSheet.absoluteFill}
        onStartShouldSetResponder={() => true}
        onResponderRelease={closeAtTouchEnd}
      />
      <Animated.View
        style={[styles.box, styles[horizontalPosition], opening.style]}
        onLayout={opening.onLayout}
      >
        {options}
      </Animated.View>
    </TransparentModal>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  box: {
    position: 'absolute',
    zIndex: 100,
    borderRadius: theme.radii.m,
    backgroundColor: theme.colors.decorMono1,
    ...theme.INTERNAL_highlightStyle,
  },
  // The opened box rests one such space further left: here at the very edge.
  left: {left: theme.spaces[2]},
  right: {right: theme.spaces[2]},
}))
