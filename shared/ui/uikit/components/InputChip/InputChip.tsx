/*
 * Draws a chip with a text and a close button, in the shared chip look of size 's'. The chip
 * doesn't remove itself: a press only calls `onClose`, and the owner of the values must stop
 * drawing it.
 */
import {Pressable, View, type ViewProps} from 'react-native'
import {Icon16XClose} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import type {ChipProps} from '../Chip/chipProps'
import {useChipStyles} from '../Chip/useChipStyles'
import {SmallTextRow} from '../SmallTextRow/SmallTextRow'

export interface InputChipProps extends ViewProps, Pick<ChipProps, 'iconLeft' | 'variant' | 'disabled'> {
  onClose?: () => void
}

/** One chosen value, with a button that takes it away. */
export function InputChip({
  onClose,
  iconLeft,
  variant,
  disabled,
  style,
  children,
  ...viewProps
}: InputChipProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  // `textColor` is a key of the theme's colors: the text takes the key, while the cross is given
  // the color found under it. `disabled` goes both into this look and to the close button, which
  // then takes no presses.
  const {styles: chipStyles, textColor} = useChipStyles({size: 's', variant, disabled})
  return (
    <View {...viewProps} style={[chipStyles, styles.chip, style]}>
      <SmallTextRow
        testID="uiInputChipText"
        color={textColor}
        numberOfLines={1}
        typographyStyle={styles.text}
        leading={iconLeft}
        trailing={
          <Pressable
            testID="uiInputChipCloseButton"
            role="button"
            aria-label="Убрать"
            disabled={disabled}
            onPress={() => onClose?.()}
          >
            <Icon16XClose color={colors[textColor]} />
          </Pressable>
        }
      >
        {children}
      </SmallTextRow>
    </View>
  )
}

/**
 * A long value stops at the parent's width and is cut to one line. In a wider chip the growing
 * text keeps the cross at the far end.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  chip: {maxWidth: '100%', ...theme.INTERNAL_highlightStyle},
  text: {flexGrow: 1},
}))
