/*
 * Composes the text field with its error, suffix, clear button and right-hand component.
 * `useInputText` supplies the shown text, the focus flag and the handlers, and typing, clearing
 * and focus changes go through it; this component adds the layout, the shaking and the place of
 * the suffix. The suffix follows the text: the measured width goes into `suffixOffset`, and the
 * suffix stands that far from the left plus a gap. A parent can steer the field through the handle
 * on `ref`.
 */
import {IS_ANDROID} from '@vandro/utils-rn'
import {useImperativeHandle, useRef, useState} from 'react'
import {Image, Pressable, TextInput, View} from 'react-native'
import {textField} from '~/platform/textField'
import {Shaker, type ShakerHandle} from '../../animations/Shaker'
import {COLORS} from '../../colors/COLORS'
import {FlexRow} from '../../layout/FlexRow'
import {controlPictures} from '../../pictures/controlPictures'
import {Text} from '../../text/Text'
import {NativeTouchable} from '../../touchables/NativeTouchable'
import {InputStyles} from './InputStyles'
import type {InputProps} from './inputTypes'
import {useInputText} from './useInputText'

const TEXT_SUFFIX_OFFSET_DEFAULT = IS_ANDROID ? 20 : 16
const ERROR_COLOR_DEFAULT = COLORS.error500
const INPUT_CLEAR_BUTTON_LOCATOR = 'input_clear_button'

export function Input(props: InputProps) {
  const {multiline, errorMessage, errorColor = ERROR_COLOR_DEFAULT, rightComponent} = props
  const {textSuffixComponent, textSuffixOffset = TEXT_SUFFIX_OFFSET_DEFAULT} = props
  const field = useRef<TextInput>(null)
  const shaker = useRef<ShakerHandle>(null)
  // Width of the text as last measured, 0 until then. At a width of 80 and the default gap of 20
  // on Android, the suffix starts at 100.
  const [suffixOffset, setSuffixOffset] = useState(0)
  const state = useInputText(props)
  const {text, isFocused} = state

  const focus = () => textField.focus(field.current)
  const shake = () => shaker.current?.animateShake()
  // No dependency list is given, so the handle is rebuilt after each render and
  // `getInputIsFocused` answers with the flag of the latest one.
  useImperativeHandle(props.ref, () => ({
    showEmptyInputError() {
      shake()
      state.setEmptyTextError(true)
    },
    shake,
    setInputFocused: focus,
    setInputBlur: () => field.current?.blur(),
    getInputIsFocused: () => isFocused,
    setText: state.setText,
    setIsSuffixVisible: state.setIsSuffixVisible,
    setIsFocused: state.setIsFocused,
    setSuffixOffset,
  }))

  // The field and the hidden copy that is measured on Android share these styles; if they
  // differed, the copy's width would be wrong and the suffix misplaced. The error colour comes
  // last, so it wins over `textStyle`, but only without the focus.
  const textStyles = [
    InputStyles.text,
    multiline && InputStyles.multilineText,
    props.largeMode && InputStyles.multilineTextLargeMode,
    props.textStyle,
    errorMessage && !isFocused ? {color: errorColor} : null,
  ]
  // During editing the error is hidden unless `errorAlwaysVisible` is set. With
  // `showEmptyErrorBlock` the block below is drawn even when there is no message.
  const shownError = props.errorAlwaysVisible || !isFocused ? errorMessage : null
  // A multiline field has the clear button without asking for it. The flag ignores whether there
  // is text, so the field keeps the style that goes with the button while the button itself comes
  // and goes.
  const canBeCleared = (multiline || props.showClearButton) && !props.disabled
  const hasSuffix = textSuffixComponent && state.isSuffixVisible

  // A press on the error or the space around the text also focuses the field. The wrapper is
  // neither an accessibility element nor a tab stop, so the field inside is reached directly. A
  // limit of 10 rises to 14 for a text of 14 characters, which can then be shortened but not
  // extended.
  return (
    <Shaker ref={shaker} amp={4}>
      <Pressable accessible={false} tabIndex={-1} onPress={focus}>
        <FlexRow {...textField.keepsFocus}>
          <View style={[InputStyles.container, props.style]}>
            <TextInput
              ref={field}
              style={[
                textField.bareStyle,
                multiline && textField.scrollingStyle,
                textStyles,
                canBeCleared && InputStyles.besideClearButton,
              ]}
              value={text}
              editable={!props.disabled}
              multiline={multiline}
              keyboardType={props.keyboardType}
              // A text from the site may be longer. Android would break it off, an iPhone let nobody shorten it.
              maxLength={props.maxLength && Math.max(props.maxLength, text.length)}
              placeholder={props.placeholder}
              placeholderTextColor={
                props.placeholderTextColor || state.emptyTextError ? COLORS.error500 : COLORS.g450
              }
              underlineColorAndroid="transparent"
              accessibilityLabel={props.accessibilityLabel}
              testID={props.testID}
              onChangeText={state.type}
              onFocus={state.focused}
              onBlur={state.blurred}
              onContentSizeChange={
                IS_ANDROID ? undefined : event => setSuffixOffset(event.nativeEvent.contentSize.width)
              }
            />
            {hasSuffix && (
              <View
                style={[
                  InputStyles.textSuffixStyle,
                  props.textSuffixStyle,
                  {left: suffixOffset + textSuffixOffset},
                ]}
              >
                {textSuffixComponent(isFocused, errorColor)}
              </View>
            )}
            {/* Android tells the width of the field and not that of its text, so a copy is measured. */}
            {hasSuffix && IS_ANDROID && (
              <View
                aria-hidden
                style={InputStyles.outOffScreenContainer}
                onLayout={event => setSuffixOffset(event.nativeEvent.layout.width)}
              >
                <Text style={textStyles}>{text}</Text>
              </View>
            )}
            {canBeCleared && text !== '' && (
              <NativeTouchable
                style={InputStyles.clearButton}
                testID={INPUT_CLEAR_BUTTON_LOCATOR}
                accessibilityLabel="Очистить"
                onPress={() => state.type('')}
              >
                <Image source={controlPictures.icClearText} />
              </NativeTouchable>
            )}
          </View>
          {rightComponent && (
            <View style={[InputStyles.rightComponent, props.rightComponentStyle]}>{rightComponent()}</View>
          )}
        </FlexRow>
        {shownError || props.showEmptyErrorBlock ? (
          <Text style={InputStyles.error} textColor={errorColor}>
            {shownError}
          </Text>
        ) : null}
      </Pressable>
    </Shaker>
  )
}
