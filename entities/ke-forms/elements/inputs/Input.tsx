import {digitsOnly} from '@vandro/utils'
import {type Ref, useRef, useState} from 'react'
import {type StyleProp, StyleSheet, type TextInput, View, type ViewStyle} from 'react-native'
import {Image, type InputProps, Input as KitInput, usePatternCheckWithFormatting} from '~/shared/ui/uikit'
import {type ElementProps, useKeForm} from '../../body/formContext'
import {useInput} from '../../state/sharedValues'
import {useIsHidden} from '../../state/stepContext'
import {getTextFormatterByMaskType, getUsablePattern, wholeNumberFormatter} from '../../values/textFormatters'
import {ErrorShaker, groupFrame, isLaterInGroup, isNeedRenderErrorDescription} from './fieldLook'

interface Props extends ElementProps<'Input'> {
  /** False inside a pair or a radio row. Other containers leave the space above an input. */
  hasSpaceAbove?: boolean
  /** False where a pair shows the error for both of its inputs. */
  isErrorHandlingEnabled?: boolean
  inputRef?: Ref<TextInput>
  inputContainerStyle?: StyleProp<ViewStyle>
  style?: StyleProp<ViewStyle>
  onFocus?(): void
}

/** A hidden one keeps its value, and that is sent. */
export function Input({
  element,
  conditionForHiding,
  hasSpaceAbove = true,
  isErrorHandlingEnabled = true,
  inputRef,
  inputContainerStyle,
  style,
  onFocus,
}: Props) {
  const {step, isSubmitting, onRowFocusChange} = useKeForm()
  const box = useRef<View>(null)
  const {text, setText, error, openModalIfNeed} = useInput(element)
  const [isFocused, setIsFocused] = useState(false)
  if (useIsHidden(element)) return null

  const {groupParams, trailingIconUrl} = element
  const isWholeNumber = element.value?.type === 'INT'
  const shownError = isErrorHandlingEnabled ? error : undefined
  // A zero would pass for the value.
  const placeholder =
    element.placeholder === '0' && (isFocused || text) ? '' : (element.placeholder ?? undefined)

  function changeText(next: string) {
    if (conditionForHiding) step.updateElementVisibility(conditionForHiding, element.id, next)
    setText(next)
  }

  // Asked at the start of every touch and click. A screen reader only presses.
  function noticeTouch() {
    openModalIfNeed()
    return false
  }

  return (
    <View
      ref={box}
      onStartShouldSetResponderCapture={noticeTouch}
      style={[hasSpaceAbove && !isLaterInGroup(groupParams) && styles.spaced, style]}
    >
      <ErrorShaker error={element.error} canShake={isErrorHandlingEnabled}>
        <FormattedInput
          ref={inputRef}
          testID="KeFormInput"
          value={text}
          pattern={getUsablePattern(element.pattern)}
          textFormatter={isWholeNumber ? wholeNumberFormatter : getTextFormatterByMaskType(element.maskType)}
          readText={isWholeNumber ? digitsOnly : undefined}
          label={element.label ?? undefined}
          placeholder={placeholder}
          aria-label={placeholder}
          unit={element.unit ?? undefined}
          trailing={
            trailingIconUrl ? <Image source={{uri: trailingIconUrl}} style={styles.icon} /> : undefined
          }
          keyboardType={keyboardOf(element)}
          readOnly={element.isReadonly || undefined}
          disabled={isSubmitting}
          fake={!!element.modalId}
          containerStyle={[groupFrame(groupParams), inputContainerStyle]}
          invalid={!!shownError}
          description={isNeedRenderErrorDescription(groupParams) && shownError}
          showErrorIcon={false}
          onPress={openModalIfNeed}
          onChangeText={changeText}
          onFocus={() => {
            setIsFocused(true)
            onRowFocusChange(box.current)
            onFocus?.()
          }}
          onBlur={() => {
            setIsFocused(false)
            onRowFocusChange(null)
          }}
        />
      </ErrorShaker>
    </View>
  )
}

function keyboardOf({keyboardType, maskType}: ElementProps<'Input'>['element']) {
  if (keyboardType !== 'NUMERIC') return undefined
  // The keyboard of numbers lacks the "+" of other countries.
  return maskType === 'PHONE' ? 'phone-pad' : 'numeric'
}

interface FormattedInputProps extends InputProps {
  pattern?: string
  textFormatter?(previous: string, typed: string): string
  /** The part of the formatted text that is matched and handed on. */
  readText?(text: string): string
}

/** Formats what is typed, and takes it only when it then matches the pattern. */
export function FormattedInput({
  value = '',
  onChangeText,
  pattern,
  textFormatter,
  readText,
  ...props
}: FormattedInputProps) {
  const [text, changeText] = usePatternCheckWithFormatting(
    value,
    onChangeText,
    pattern,
    textFormatter,
    readText,
  )
  return <KitInput {...props} value={text} onChangeText={changeText} />
}

const styles = StyleSheet.create({spaced: {marginTop: 24}, icon: {width: 24, height: 24}})
