/*
 * Shows the code as a row of boxes while one transparent input does the typing. The code belongs
 * to the caller: typed text goes through pinOnly to onChange and comes back as `code`, from which
 * each box takes its character. Only the focus is kept here, because it decides whether the next
 * empty box is lit.
 */
import {pinOnly} from '@vandro/utils'
import {type RefObject, useState} from 'react'
import {Pressable, StyleSheet, TextInput, View} from 'react-native'
import {textField} from '~/platform/textField'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {Digit} from './Digit'
import {PIN_CODE_LENGTH} from './usePinCode'

const PLACES = Array.from({length: PIN_CODE_LENGTH}, (_, place) => place)

interface Props {
  /**
   * Owned by the caller, which can so move the focus to the input itself; a press on the boxes
   * uses the same ref.
   */
  field: RefObject<TextInput | null>
  code: string
  invalid: boolean
  isLoading: boolean
  onChange(code: string): void
}

/** A box for each digit, over the one hidden field that takes the typing. */
export function PinField({field, code, invalid, isLoading, onChange}: Props) {
  const styles = useStyleSheet(styleSheet)
  const [isFocused, setFocused] = useState(false)
  // With the code "12", places 0 and 1 are lit, and place 2 as well while the input has the focus.
  // With four digits no place equals the length, so the focus changes nothing.
  return (
    <View style={styles.area} {...textField.keepsFocus}>
      <TextInput
        ref={field}
        testID="auth_pin_input"
        accessibilityLabel="Код подтверждения"
        style={styles.hidden}
        value={code}
        keyboardType="numeric"
        maxLength={PIN_CODE_LENGTH}
        textContentType="oneTimeCode"
        autoComplete="one-time-code"
        selectTextOnFocus={false}
        submitBehavior="submit"
        // The numeric keyboard has a comma, a minus and a space too.
        onChangeText={text => onChange(pinOnly(text))}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
      />
      <Pressable
        accessible={false}
        tabIndex={-1}
        testID="auth_pin_boxes"
        style={styles.row}
        onPress={() => textField.focus(field.current)}
      >
        {PLACES.map(place => (
          <Digit
            key={place}
            value={code[place]}
            isLoading={isLoading}
            invalid={invalid}
            isActive={code.length > place || (code.length === place && isFocused)}
          />
        ))}
      </Pressable>
    </View>
  )
}

/**
 * Opacity hides the input but leaves it mounted, so it can hold the focus. It comes before the
 * row, so the boxes lie above it and take the presses.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  area: {marginTop: spaces[4], marginBottom: spaces[6]},
  hidden: {...StyleSheet.absoluteFill, opacity: 0},
  row: {flexDirection: 'row', justifyContent: 'center', gap: spaces[3]},
}))
