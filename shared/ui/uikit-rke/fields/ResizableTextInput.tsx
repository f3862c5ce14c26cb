/*
 * Keeps a copy of the text in state and lays out a multiline field with an optional clear button
 * and counter. Typing and clearing both pass through `change`, which updates the copy and tells
 * the parent, while a new `value` from the parent replaces the copy. The limit either stops the
 * typing or, with the counter, only turns the counter red.
 */
import {useUpdateEffect} from '@vandro/hooks'
import {getUnicodeTextLength} from '@vandro/utils'
import {type Ref, useState} from 'react'
import {Image, StyleSheet, TextInput, type TextInputProps, View} from 'react-native'
import {textField} from '~/platform/textField'
import {useTheme} from '~/shared/ui/uikit/theme/useTheme'
import {NativeButton} from '../buttons/NativeButton'
import {COLORS} from '../colors/COLORS'
import {controlPictures} from '../pictures/controlPictures'
import {GlobalStyles} from '../styles/GlobalStyles'
import {Text} from '../text/Text'
import {Tokens} from '../tokens/Tokens'

interface Props extends Omit<TextInputProps, 'multiline' | 'editable'> {
  /** With the counter the field takes a text of any length, and the counter shows the excess. */
  showMaxLengthCounter?: boolean
  errorStyleFlag?: boolean
  cleanable?: boolean
  ref?: Ref<TextInput>
}

/** A field of several lines that grows and shrinks with its text. */
export function ResizableTextInput({
  value = '',
  onChangeText,
  maxLength,
  showMaxLengthCounter,
  errorStyleFlag,
  cleanable,
  placeholderTextColor,
  style,
  ref,
  ...fieldProps
}: Props) {
  // The field shows this copy, so typed text stays even if the parent does not hand it back.
  const [text, setText] = useState(value)
  // Depends on `value` alone, so a rerender with the same one leaves the typed text as it is.
  useUpdateEffect(() => setText(value), [value])

  // Emptying a controlled field from code fires no `onChangeText`, so the clear button calls this
  // and the parent still learns of the empty text.
  function change(next: string) {
    setText(next)
    onChangeText?.(next)
  }

  // The caller's props come before `multiline` and so cannot switch it off, and the bottom border
  // comes after `style`, so the error colour holds whatever the caller passes.
  return (
    <View style={showMaxLengthCounter ? styles.column : styles.row}>
      <TextInput
        scrollEnabled={false}
        {...fieldProps}
        ref={ref}
        multiline
        textAlignVertical="top"
        value={text}
        maxLength={showMaxLengthCounter ? undefined : maxLength}
        placeholderTextColor={errorStyleFlag ? COLORS.error500 : placeholderTextColor}
        onChangeText={change}
        style={[
          textField.bareStyle,
          textField.growingStyle,
          styles.field,
          !showMaxLengthCounter && styles.wide,
          style,
          {borderBottomColor: errorStyleFlag ? COLORS.error500 : COLORS.g300},
        ]}
      />
      {cleanable && text !== '' && (
        <NativeButton
          testID="clear_text_button"
          accessibilityLabel="Очистить"
          style={styles.clearPlace}
          buttonStyle={styles.clear}
          onPress={() => change('')}
        >
          <Image source={controlPictures.icClearText} />
        </NativeButton>
      )}
      {showMaxLengthCounter && text !== '' && !!maxLength && (
        <MaxLengthCounter maxLength={maxLength} textLength={getUnicodeTextLength(text)} />
      )}
    </View>
  )
}

/**
 * Reaching the limit is still allowed: with a limit of 100 the counter turns red only from 101.
 */
function MaxLengthCounter({maxLength, textLength}: {maxLength: number; textLength: number}) {
  const {spaces} = useTheme()
  return (
    <Text
      small13
      textColor={textLength > maxLength ? Tokens.color.error500 : Tokens.color.g450}
      style={{position: 'absolute', left: spaces[3], bottom: spaces[2]}}
    >
      {`${textLength} из ${maxLength}`}
    </Text>
  )
}

/**
 * A fixed height would stop the field from growing, so it is taken out of the shared look, and
 * `minHeight` sets the floor.
 */
const {height: _fixedHeight, ...inputLook} = StyleSheet.flatten(GlobalStyles.input)

const styles = StyleSheet.create({
  row: {flexDirection: 'row'},
  column: {flexDirection: 'column'},
  field: {...inputLook, minHeight: 40, color: COLORS.g500},
  wide: {flex: 1},
  clearPlace: {alignSelf: 'flex-end'},
  clear: {width: 35, height: 35, backgroundColor: 'transparent'},
})
