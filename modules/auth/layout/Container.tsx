/*
 * Lays a step on a panel with rounded upper corners that fills the height left to it, and keeps
 * the content clear of the keyboard.
 */
import {IS_IOS} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'
import {BottomFrame} from '~/shared/ui/uikit/layout'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'

/**
 * Chosen once on import, as the platform cannot change during a run. Both components must accept
 * the same props.
 */
const AboveKeyboard = IS_IOS ? KeyboardWrapper : KeyboardAvoidingView

/** The white panel that a step is drawn on. */
export function Container({children}: PropsWithChildren) {
  // Needed for the keyboard offset on iOS; elsewhere the offset is 0.
  const {spaces} = useTheme()
  const styles = useStyleSheet(styleSheet)
  return (
    <BottomFrame style={styles.panel}>
      <AboveKeyboard
        behavior="padding"
        keyboardVerticalOffset={IS_IOS ? spaces[2] : 0}
        style={styles.content}
      >
        {children}
      </AboveKeyboard>
    </BottomFrame>
  )
}

/**
 * With two children, `space-between` holds the first at the top and the last at the foot.
 */
const styleSheet = createStyleSheet(({theme: {colors, grids, radii}}) => ({
  panel: {
    flex: 1,
    paddingHorizontal: grids.containerHorizontalContent,
    borderTopLeftRadius: radii.xl,
    borderTopRightRadius: radii.xl,
    backgroundColor: colors.backgroundPrimary,
  },
  content: {justifyContent: 'space-between'},
}))
