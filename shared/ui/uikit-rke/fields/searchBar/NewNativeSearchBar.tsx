/*
 * Draws a search field with a button that empties it and a word that cancels the search. Typing
 * and clearing share one path, which updates the local text and then tells the owner, while a new
 * `value` or a call on the handle changes the text silently. The focus and blur events drive a
 * second state, on which the cancel word and the clearing button depend. Colours and some sizes
 * come from a look chosen by `type` and laid over the shared styles.
 */
import {type Ref, type RefObject, useImperativeHandle, useLayoutEffect, useRef, useState} from 'react'
import {Image, type StyleProp, TextInput, type TextInputProps, View, type ViewStyle} from 'react-native'
import {textField} from '~/platform/textField'
import {TouchableWithoutFeedback} from '~/platform/touch'
import {NativeButton} from '../../buttons/NativeButton'
import {controlPictures} from '../../pictures/controlPictures'
import {Typography} from '../../styles/Typography'
import {Text} from '../../text/Text'
import {NativeTouchable} from '../../touchables/NativeTouchable'
import {NativeSearchBarType, SEARCH_BAR_LOOKS, searchBarStyles as styles} from './searchBarStyles'
import {useInitialFocus} from './useInitialFocus'

const SEARCH_BAR_INPUT_LOCATOR = 'search_bar_input'

export interface SearchBarHandle {
  /** Replaces the text without a call of `onChangeText`. */
  setValue(text: string): void
}

interface Props
  extends Pick<
    TextInputProps,
    'value' | 'onChangeText' | 'onSubmitEditing' | 'returnKeyType' | 'blurOnSubmit'
  > {
  placeholderText?: string
  type?: NativeSearchBarType
  style?: StyleProp<ViewStyle>
  onPress?: () => void
  isInitiallyFocused?: boolean
  textInputRef?: RefObject<TextInput | null>
  onActiveStateChanged?: (isActive: boolean) => void
  onCleared?: () => void
  onCancel?: () => void
  /** Pinned controls show without the focus too. */
  isCancelPinned?: boolean
  isClearPinned?: boolean
  cancelButtonColor?: string
  /** A word in place of the cross; it shows only while pinned and without the focus. */
  useTextClearButton?: boolean
  clearButtonTestID?: string
  /** The field takes no touches and shows `value` as it is. */
  inputDisabled?: boolean
  ref?: Ref<SearchBarHandle>
}

/** Keeps its own copy of the text, which each change of `value` replaces. */
export function NewNativeSearchBar(props: Props) {
  const {
    value = '',
    placeholderText = 'Поиск',
    isInitiallyFocused = false,
    inputDisabled,
    useTextClearButton,
  } = props
  const look = SEARCH_BAR_LOOKS[props.type ?? NativeSearchBarType.REGULAR]
  const ownField = useRef<TextInput>(null)
  // The caller's ref takes the place of the own one, so the initial focus and the blur in `cancel`
  // reach the field through the same ref that is attached to it.
  const field = props.textInputRef ?? ownField
  const [text, setText] = useState(value)
  // Starts true for a field that is to be focused, so the cancel word is there from the first
  // render and doesn't narrow the box later. The owner hears of the active state from the focus
  // event, not from this first value.
  const [isActive, setActive] = useState(isInitiallyFocused)
  const focusAfterLayout = useInitialFocus(field, isInitiallyFocused)

  // Runs after mounting and when `value` changes. With `value` 'ab' and 'abc' typed, an owner that
  // goes on passing 'ab' leaves 'abc' in the field; passing 'x' replaces it before the screen is
  // painted.
  useLayoutEffect(() => setText(value), [value])
  // The empty list is enough: a state setter stays the same for the component's whole life.
  useImperativeHandle(props.ref, () => ({setValue: setText}), [])

  function type(typed: string) {
    setText(typed)
    props.onChangeText?.(typed)
  }

  // Goes through `type`, so the owner gets `onChangeText('')` first and `onCleared` after it.
  function clear() {
    type('')
    props.onCleared?.()
  }

  function activate(active: boolean) {
    setActive(active)
    props.onActiveStateChanged?.(active)
  }

  // Leaves the text as it is; emptying it is up to `onCancel`. Blurring a focused field brings
  // `activate(false)` by way of `onBlur`, but a pinned word can be pressed without the focus, and
  // then `onCancel` is what counts.
  function cancel() {
    field.current?.blur()
    props.onCancel?.()
  }

  const shownText = inputDisabled ? value : text
  // With 'ab' in the field and no focus, nothing shows unless clearing is pinned. Once pinned, the
  // cross shows with the focus and without it, while the word gives way as soon as the field is
  // focused.
  const canClear = text !== '' && (isActive || props.isClearPinned)
  // `untouchable` lets a touch pass through the text field to what surrounds it, so a disabled
  // field with an `onPress` works as one big button.
  const box = (
    <View style={[styles.textFieldContainer, look.textFieldContainer]}>
      <Image
        source={controlPictures.icSearch}
        tintColor={look.searchIcon?.tintColor}
        style={[styles.textFieldSearchIcon, look.searchIcon?.style]}
      />
      <View style={[styles.textFieldWrapper, inputDisabled && styles.untouchable]}>
        <TextInput
          ref={field}
          style={[textField.bareStyle, styles.textField, look.textField]}
          value={shownText}
          placeholder={placeholderText}
          placeholderTextColor={look.placeholderColor}
          autoFocus={isInitiallyFocused}
          testID={SEARCH_BAR_INPUT_LOCATOR}
          accessibilityLabel={shownText}
          returnKeyType={props.returnKeyType}
          blurOnSubmit={props.blurOnSubmit}
          onSubmitEditing={props.onSubmitEditing}
          onChangeText={type}
          onFocus={() => activate(true)}
          onBlur={() => activate(false)}
          onLayout={focusAfterLayout}
        />
      </View>
      {canClear && !useTextClearButton && (
        <NativeButton
          buttonStyle={styles.clearTextIconContainer}
          accessibilityLabel="Очистить"
          onPress={clear}
        >
          <Image source={controlPictures.icClearText} {...look.clearIcon} />
        </NativeButton>
      )}
      {canClear && useTextClearButton && !isActive && (
        <NativeTouchable style={styles.clearTextButton} onPress={clear}>
          <Text style={Typography.button.s.medium} testID={props.clearButtonTestID}>
            Отмена
          </Text>
        </NativeTouchable>
      )}
    </View>
  )

  // `onPress` wraps the box alone: the cancel word stays outside it and keeps its own press.
  return (
    <View {...textField.keepsFocus} style={[styles.container, look.container, props.style]}>
      {props.onPress ? (
        <TouchableWithoutFeedback onPress={props.onPress}>{box}</TouchableWithoutFeedback>
      ) : (
        box
      )}
      {(isActive || props.isCancelPinned) && (
        <Text
          style={styles.cancelButton}
          textColor={props.cancelButtonColor ?? look.cancelColor}
          onPress={cancel}
        >
          Отмена
        </Text>
      )}
    </View>
  )
}
