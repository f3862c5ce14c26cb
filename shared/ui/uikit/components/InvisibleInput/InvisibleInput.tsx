/*
 * Draws a bare text field in a pressable row, with a clear button that shows only while the
 * `value` passed in isn't empty. useFocusOnPress takes the caller's ref and press handler and
 * gives back the field's ref setter and the row's press props.
 */
import {Pressable, TextInput, type TextInputProps} from 'react-native'
import {textField} from '~/platform/textField'
import {Icon24XClose} from '../../icons'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import type {InputProps} from '../Input/Input'
import {InputTrailing} from '../Input/InputTrailing'
import {useFocusOnPress} from '../Input/useFocusOnPress'

/**
 * `style` goes to the row and `inputStyle` to the text, so the field's own `style` is left out of
 * the inherited props.
 */
export interface InvisibleInputProps
  extends Omit<TextInputProps, 'style' | 'onPress'>,
    Pick<InputProps, 'onClear' | 'showClearIcon' | 'onPress' | 'style' | 'inputStyle' | 'ref'> {}

/** A field without a frame, in the type of a heading. */
export function InvisibleInput({
  onClear,
  showClearIcon = true,
  onPress,
  style,
  inputStyle,
  ref,
  ...fieldProps
}: InvisibleInputProps) {
  const {colors} = useTheme()
  const styles = useStyleSheet(styleSheet)
  const {setField, pressProps} = useFocusOnPress({ref, onPress})

  function clear() {
    // The caller hears of the empty text first and of the clearing second. The field itself isn't
    // touched: a controlled text goes only when the caller passes the empty `value` back.
    fieldProps.onChangeText?.('')
    onClear?.()
  }

  return (
    <Pressable {...pressProps} style={[styles.row, style]}>
      <TextInput
        selectionColor={colors.decorBrand}
        placeholderTextColor={colors.textDisabled}
        underlineColorAndroid="transparent"
        autoCorrect={false}
        {...fieldProps}
        ref={setField}
        style={[textField.bareStyle, styles.field, inputStyle]}
      />
      {showClearIcon && !!fieldProps.value && (
        <InputTrailing aria-label="Очистить" onPress={clear}>
          <Icon24XClose color={colors.textHint} />
        </InputTrailing>
      )}
    </Pressable>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  row: {flexDirection: 'row', alignItems: 'center', ...theme.INTERNAL_highlightStyle},
  field: {
    ...theme.oldFonts.HeadingM,
    color: theme.colors.textPrimary,
    flex: 1,
    minWidth: 0,
    padding: 0,
    margin: 0,
  },
}))
