/*
 * Lays out what is inside an input's frame: the leading element, the field with its label and
 * subtitle, and the trailing element or the clear cross. The focus decides whether the placeholder
 * is seen, and this together with the value decides whether the label floats. The value and the
 * focus also settle when the cross takes the trailing place. One of three fields is then drawn,
 * and each gets the same prepared props.
 */
import {usePersistCallback} from '@vandro/hooks'
import {type ReactNode, useDeferredValue} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {useFocus} from '../../hooks/useFocus'
import {getInputParamsBySize} from '../../utils/inputSizes'
import {Typography} from '../Typography/Typography'
import {FakeInputField} from './FakeInputField'
import type {FieldProps} from './field'
import {InputClearButton} from './InputClearButton'
import {InputLeading} from './InputLeading'
import {InputTrailing} from './InputTrailing'
import {LabeledFieldWrapper} from './LabeledFieldWrapper'
import {MultilineInputField} from './MultilineInputField'
import {SinglelineInputField} from './SinglelineInputField'

/**
 * Two props of the field are kept from the caller: `style` means the row here, with `inputStyle`
 * for the field, and `hasBottomSibling` follows from `subtitle`.
 */
export interface InputRowProps extends Omit<FieldProps, 'style' | 'hasBottomSibling'> {
  /** Floats above the text whenever the placeholder isn't seen. */
  label?: string
  keepPlaceholderOnFocus?: boolean
  leading?: ReactNode
  trailing?: ReactNode
  onTrailingPress?: () => void
  /** While a text is being edited, a cross that empties the field takes the place of `trailing`. */
  showClearIcon?: boolean
  onClear?: () => void
  subtitle?: ReactNode
  /** Follows the value of a one-line field: "₽". */
  unit?: string
  /** Only shows the value, and takes no text. */
  fake?: boolean
  /** A multi-line field grows from `numberOfLines` to this, and then scrolls. */
  maxNumberOfLines?: number
  style?: StyleProp<ViewStyle>
  inputStyle?: StyleProp<TextStyle>
}

export function InputRow({
  label,
  placeholder,
  keepPlaceholderOnFocus,
  leading,
  trailing,
  onTrailingPress,
  showClearIcon,
  onClear,
  subtitle,
  unit,
  fake,
  maxNumberOfLines,
  style,
  inputStyle,
  ...props
}: InputRowProps) {
  const {value, size = 'base', invalid, disabled} = props
  const {isFocused, onFocus, onBlur} = useFocus(props)
  // This doesn't look at the value: a placeholder counts as shown even when a text covers it. With
  // "Имя" and no `keepPlaceholderOnFocus` it is true before the focus and false during it.
  const showsPlaceholder = !!placeholder && (!isFocused || !!keepPlaceholderOnFocus)
  // The first letter is shown without waiting for the cross and its tap gesture to be mounted.
  const showsClearIcon = useDeferredValue(!!showClearIcon && !!value && isFocused)

  // The cross is memoized, and a handler that changed with each letter would draw it anew each
  // time. The row holds no text of its own, so the owner of `value` must empty it on
  // `onChangeText('')`; `onClear` comes after that.
  const clear = usePersistCallback(() => {
    props.onChangeText?.('')
    onClear?.()
  })

  // Called as a plain function on purpose: a component declared in here would be a new type on
  // each draw, and React would mount the field anew and lose the focus.
  function drawField() {
    const fieldProps = {
      ...props,
      placeholder: showsPlaceholder ? placeholder : undefined,
      hasBottomSibling: !!subtitle,
      style: inputStyle,
      onFocus,
      onBlur,
    }
    // `fake` wins over `multiline`, so a fake input that is also multi-line never gets a field
    // that takes text.
    if (fake) return <FakeInputField {...fieldProps} maxNumberOfLines={maxNumberOfLines} />
    if (props.multiline) return <MultilineInputField {...fieldProps} maxNumberOfLines={maxNumberOfLines} />
    return <SinglelineInputField {...fieldProps} unit={unit} />
  }

  // An empty input with a label and a placeholder keeps the label hidden until the focus takes the
  // placeholder away. Without a placeholder the label is up from the start.
  return (
    <View style={[styles.row, style]}>
      {!!leading && <InputLeading invalid={invalid}>{leading}</InputLeading>}
      <LabeledFieldWrapper
        label={label}
        isLabelVisible={!!label && (!!value || !showsPlaceholder)}
        invalid={invalid}
        size={size}
        style={styles.field}
      >
        {drawField()}
        {!!subtitle && (
          <Typography
            font="BodyS"
            color={invalid ? 'errorText' : 'textSecondary'}
            style={[styles.subtitle, {marginBottom: getInputParamsBySize(size).paddingVertical}]}
          >
            {subtitle}
          </Typography>
        )}
      </LabeledFieldWrapper>
      {showsClearIcon ? (
        <InputClearButton invalid={invalid} disabled={disabled} onPress={clear} />
      ) : (
        <InputTrailing invalid={invalid} disabled={disabled} onPress={onTrailingPress}>
          {trailing}
        </InputTrailing>
      )}
    </View>
  )
}

InputRow.displayName = 'InputRow'

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  field: {flex: 1},
  subtitle: {textAlign: 'right', opacity: 0.5},
})
