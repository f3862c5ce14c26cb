import {IS_IOS} from '@vandro/utils-rn'
import type {PropsWithChildren} from 'react'
import {View} from 'react-native'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {KeyboardWrapper} from '~/shared/ui/uikit/keyboard/KeyboardWrapper'
import {KeyboardAvoidingView} from '~/shared/ui/uikit-rke/layout/KeyboardAvoidingView'

const AboveKeyboard = IS_IOS ? KeyboardWrapper : KeyboardAvoidingView

/** The white panel that a step is drawn on. */
export function Container({children}: PropsWithChildren) {
  const {spaces} = useTheme()
  const styles = useStyleSheet(styleSheet)
  return (
    <View style={styles.panel}>
      <AboveKeyboard
        behavior="padding"
        keyboardVerticalOffset={IS_IOS ? spaces[2] : 0}
        style={styles.content}
      >
        {children}
      </AboveKeyboard>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, grids, insets, radii}}) => ({
  panel: {
    flex: 1,
    paddingHorizontal: grids.containerHorizontalContent,
    paddingBottom: insets.bottom,
    borderTopLeftRadius: radii.xl,
    borderTopRightRadius: radii.xl,
    backgroundColor: colors.backgroundPrimary,
  },
  content: {justifyContent: 'space-between'},
}))
