/*
 * Draws the touchable square that holds a back button's icon, and gives it a role and a label for
 * screen readers. The caller's other props are spread first, so the role set here can't be
 * overridden, while the caller's style comes last and can change the square.
 */
import {StyleSheet, View} from 'react-native'
import {asBackArrow} from '~/platform/secondTap'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke/styles/CONSTRAINTS'
import {NativeTouchable, type NativeTouchableProps} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

/** What a screen reader says of every back button. */
export const A11LABEL_BACK = 'Назад'

/**
 * An empty label counts as missing too and gives way to the default one.
 */
export function BackButtonContainer({accessibilityLabel, style, ...rest}: NativeTouchableProps) {
  return (
    <View ref={asBackArrow}>
      <NativeTouchable
        {...rest}
        accessibilityRole="button"
        accessibilityLabel={accessibilityLabel || A11LABEL_BACK}
        style={[styles.button, style]}
      />
    </View>
  )
}

/**
 * As wide as the navigation bar is high, so the touch area is much larger than the icon centred in
 * it.
 */
const styles = StyleSheet.create({
  button: {
    width: CONSTRAINTS.NAVIGATION_BAR_HEIGHT,
    height: CONSTRAINTS.NAVIGATION_BAR_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
