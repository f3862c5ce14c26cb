/*
 * Fills the screen and, on request, pads its content by the theme's insets, telling the content
 * through `InsetsTaken` that top and bottom are dealt with.
 */
import type {PropsWithChildren, Ref} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {InsetsTaken} from '../insets/InsetsTaken'
import {useTheme} from '../theme/useTheme'

export interface ScreenRootProps extends PropsWithChildren {
  /** Keeps the content clear of the phone's own bars. */
  withSafeArea?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
  ref?: Ref<View>
}

/**
 * The caller's `style` comes last, so its own `paddingTop` would replace the inset. Switching
 * `withSafeArea` later remounts the children, as their parent changes.
 */
export function ScreenRoot({withSafeArea = false, style, children, ...rest}: ScreenRootProps) {
  const {insets} = useTheme()
  return (
    <View
      style={[styles.root, withSafeArea && {paddingTop: insets.top, paddingBottom: insets.bottom}, style]}
      {...rest}
    >
      {withSafeArea ? (
        <InsetsTaken top bottom>
          {children}
        </InsetsTaken>
      ) : (
        children
      )}
    </View>
  )
}

const styles = StyleSheet.create({root: {flex: 1}})
