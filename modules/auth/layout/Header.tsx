/*
 * Draws the back arrow above a step and leaves it to the owner what going back means.
 */
import {A11LABEL_BACK} from '@vandro/rke-navigation'
import {Pressable} from 'react-native'
import {asBackArrow} from '~/platform/secondTap'
import {createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ArrowLeft} from '~/shared/ui/uikit/icons'

/**
 * The handler is called without the press event, so a function with optional parameters, such as a
 * navigation method, does not take the event for an argument.
 */
export function Header({onBackPress}: {onBackPress(): void}) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  return (
    <Pressable
      ref={asBackArrow}
      role="button"
      aria-label={A11LABEL_BACK}
      style={styles.back}
      onPress={() => onBackPress()}
    >
      <Icon24ArrowLeft color={colors.g500} />
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  back: {paddingHorizontal: grids.containerHorizontalContent, paddingVertical: spaces[3]},
}))
