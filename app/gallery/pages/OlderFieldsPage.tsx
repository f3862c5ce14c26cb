/*
 * Shows the form controls of uikit-rke: checkboxes, switches, inputs, a growing text field and
 * search bars. Inputs go through Field, which keeps their text so they can be edited. The other
 * text fields get at most a starting value and no change handler from this page.
 */
import {digitsOnly, prettyNumber} from '@vandro/utils'
import {useRef, useState} from 'react'
import {Image} from 'react-native'
import {
  CircleCheckbox,
  CircleCheckboxesThemes,
  CircleCheckboxState,
  Input,
  type InputHandle,
  type InputProps,
  NativeButton,
  NewNativeSearchBar,
  R,
  Switch,
  Text,
} from '~/shared/ui/uikit-rke'
import {ResizableTextInput} from '~/shared/ui/uikit-rke/fields/ResizableTextInput'
import {Specimen} from '../Specimen'

/**
 * A pair of conversions between the two views of one text: digits alone while the field is
 * focused, the prettyNumber form once it is not.
 */
const GROUPED = {fromRegularToFocused: digitsOnly, fromFocusedToRegular: (text: string) => prettyNumber(text)}

/**
 * Reads value once, as the starting text. This Input reports edits through onChange, and the
 * setter takes what it is given as the new text.
 */
function Field({value: first, ...props}: InputProps) {
  const [value, setValue] = useState(first)
  return <Input {...props} value={value} onChange={setValue} />
}

export default function OlderFieldsPage() {
  // Drives both switches. The second is not enabled and has no handler, so it merely follows the
  // first.
  const [isOn, setOn] = useState(true)
  // Lets the button beside the field call showEmptyInputError on demand, without any validation of
  // the text.
  const required = useRef<InputHandle>(null)
  // The counter sample starts over its limit on purpose: the text has 18 characters against a
  // maxLength of 10.
  return (
    <>
      <Specimen title="CircleCheckbox, Switch" inRow>
        {Object.values(CircleCheckboxState).map(state => (
          <CircleCheckbox key={state} state={state} />
        ))}
        <CircleCheckbox state="selected" counter={3} />
        <CircleCheckbox state="not_selected" theme={CircleCheckboxesThemes.SEMI_TRANSPARENT_BOLD} />
        <Switch value={isOn} onValueChange={setOn} />
        <Switch value={isOn} enabled={false} />
      </Specimen>
      <Specimen title="Input">
        <Field ref={required} placeholder="Название шаблона" showClearButton />
        <NativeButton
          text="Поле обязательно"
          size="SMALL"
          secondary
          onPress={() => required.current?.showEmptyInputError()}
        />
        <Field
          testID="price"
          value="25000"
          textFormatter={digitsOnly}
          textModificators={GROUPED}
          textSuffixComponent={() => <Text>₽</Text>}
        />
        <Field value="2099" errorMessage="Этот год ещё не наступил" />
        <Field value="+7 900 000-00-00" disabled rightComponent={() => <Image source={R.images.tick} />} />
        <Field multiline value={'Здравствуйте!\nМогу приехать завтра.'} />
        <Field multiline largeMode placeholder="Расскажите о себе" />
      </Specimen>
      <Specimen title="ResizableTextInput">
        <ResizableTextInput cleanable placeholder="Ваш ответ" />
        <ResizableTextInput showMaxLengthCounter maxLength={10} value="Длиннее, чем можно" errorStyleFlag />
      </Specimen>
      <Specimen title="NewNativeSearchBar">
        <NewNativeSearchBar />
        <NewNativeSearchBar type="purple" value="Сантехник" isClearPinned isCancelPinned />
        <NewNativeSearchBar type="large" value="Тверская, 7" isClearPinned useTextClearButton />
      </Specimen>
    </>
  )
}
