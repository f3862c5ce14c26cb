import {IS_ANDROID, useKeyboardHeight} from '@vandro/utils-rn'
import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet} from 'react-native'
import {useWindowInsets} from '~/shared/ui/uikit'
import {GlobalStyles, NativeButton, NativeButtonSize} from '~/shared/ui/uikit-rke'
import {COLORS} from '~/shared/ui/uikit-rke/colors/COLORS'

const FOOTER_HEIGHT = 105
const FOOTER_BOTTOM_OFFSET = -FOOTER_HEIGHT
const SLIDE_DURATION = 200

/** The room under a grid's last row, so that the footer doesn't hide it. */
export const DISPLAY_BOTTOM_OFFSET_WITH_FOOTER = FOOTER_HEIGHT + 16

/** The footer's distance from the bottom of the screen: on the edge or the keyboard when visible, else `hiddenOffset`. */
function useAnimatedFooterOffset(isVisible: boolean, inset: number) {
  const hiddenOffset = FOOTER_BOTTOM_OFFSET - inset
  const keyboardHeight = useKeyboardHeight()
  const [offset] = useState(() => new Animated.Value(hiddenOffset))
  // Android's footer reaches down behind the phone's bar, which the keyboard covers.
  const shownOffset = keyboardHeight && keyboardHeight + (IS_ANDROID ? 0 : inset)
  const toValue = isVisible ? shownOffset : hiddenOffset
  useEffect(() => {
    const slide = Animated.timing(offset, {
      toValue,
      duration: SLIDE_DURATION,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: false,
    })
    slide.start()
    return () => slide.stop()
  }, [offset, toValue])
  return offset
}

interface Props {
  isVisible: boolean
  label: string
  isLoading?: boolean
  onPress(): void
}

/** A panel with one button, which slides in over a photo grid. Its parent must clip it. */
export function SlidingFooter({isVisible, label, isLoading, onPress}: Props) {
  const inset = useWindowInsets().bottom
  const bottom = useAnimatedFooterOffset(isVisible, inset)
  return (
    <Animated.View
      testID="sliding_footer"
      aria-hidden={!isVisible}
      style={[
        styles.footer,
        {bottom, height: FOOTER_HEIGHT + (IS_ANDROID ? inset : 0)},
        !isVisible && styles.leaving,
      ]}
    >
      <NativeButton text={label} size={NativeButtonSize.LARGE} bold isLoading={isLoading} onPress={onPress} />
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  footer: {
    ...GlobalStyles.commonShadow,
    position: 'absolute',
    width: '100%',
    paddingVertical: 24,
    paddingHorizontal: 16,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: COLORS.g100,
  },
  leaving: {pointerEvents: 'none'},
})
