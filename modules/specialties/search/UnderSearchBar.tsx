import {useHeaderHeight} from '@react-navigation/elements'
import {getHeaderTransparentWorkaroundMarginTop} from '@vandro/rke-navigation'
import {type PropsWithChildren, useMemo} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {textField} from '~/platform/textField'
import {TOKENS} from '~/shared/ui/uikit'
import {CONSTRAINTS, KeyboardAvoidingView} from '~/shared/ui/uikit-rke'

interface Props extends PropsWithChildren {
  /** 1 while the header's title row is shown, 0 while it has slid away. */
  headerShown: Animated.Value
  keyboardVerticalOffset?: number
}

/** A screen's content between a collapsible header and the keyboard. Taps in it leave the focus in the search bar. */
export function UnderSearchBar({headerShown, keyboardVerticalOffset, children}: Props) {
  const headerHeight = getHeaderTransparentWorkaroundMarginTop(useHeaderHeight())
  // A margin, because content that is only moved up would leave a gap at the bottom.
  const marginTop = useMemo(
    () =>
      headerShown.interpolate({
        inputRange: [0, 1],
        outputRange: [headerHeight - CONSTRAINTS.NAVIGATION_BAR_HEIGHT, headerHeight],
      }),
    [headerShown, headerHeight],
  )
  return (
    <Animated.View style={[styles.fill, styles.white, {marginTop}]}>
      <KeyboardAvoidingView
        behavior="padding"
        keyboardVerticalOffset={keyboardVerticalOffset}
        style={styles.fill}
      >
        <View {...textField.keepsFocus} style={styles.fill}>
          {children}
        </View>
      </KeyboardAvoidingView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({fill: {flex: 1}, white: {backgroundColor: TOKENS.colors.g100}})
