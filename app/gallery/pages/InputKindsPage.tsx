/*
 * Shows the less common text fields of the kit, each under its own Specimen. Typed text lives in
 * small useText states, one per field, while the page itself keeps the phone's completeness, the
 * start time and the two checks. Those flow back into descriptions, the invalid mark and the
 * checked props.
 */
import {useState} from 'react'
import {DoubleInput, Input, InputForm, InputGroup, InvisibleInput, PhoneInput} from '~/shared/ui/uikit'
import {Specimen} from '../Specimen'

/**
 * The returned names match the fields' props, so the result can be spread straight into one. The
 * argument is only the initial state.
 */
function useText(first = '') {
  const [value, onChangeText] = useState(first)
  return {value, onChangeText}
}

/**
 * Each useText() within the JSX is a hook call of this component, so all of them must run in the
 * same order on every render. Putting one behind a condition would break that.
 */
export default function InputKindsPage() {
  const [isWhole, setIsWhole] = useState(false)
  // A press on the left half switches between 09:00 and no value; without one, the pair is invalid
  // and shows its hint.
  const [start, setStart] = useState('')
  const [isOther, setIsOther] = useState(false)
  const [isOwn, setIsOwn] = useState(true)
  return (
    <>
      <Specimen title="PhoneInput">
        <PhoneInput
          testID="phone"
          {...useText()}
          onMaskEndHandler={setIsWhole}
          description={isWhole ? 'Номер полный' : 'Номер неполный'}
        />
        <PhoneInput {...useText('4915112345678')} />
        <PhoneInput {...useText('67712345')} invalid />
      </Specimen>
      <Specimen title="DoubleInput">
        <DoubleInput
          inputLeft={<DoubleInput.Input label="От" unit="₽" {...useText('500')} />}
          inputRight={<DoubleInput.Input label="До" placeholder="До" unit="₽" {...useText()} />}
        />
        <DoubleInput
          invalid={!start}
          description={start ? undefined : 'Укажите время начала'}
          inputLeft={
            <DoubleInput.InputWithoutFeedback
              placeholder="Начало"
              value={start}
              onPress={() => setStart(start ? '' : '09:00')}
            />
          }
          inputRight={<DoubleInput.InputWithoutFeedback value="18:00" />}
        />
      </Specimen>
      <Specimen title="InputGroup">
        <InputGroup>
          <Input placeholder="Улица" {...useText()} />
          <Input placeholder="Дом" {...useText()} />
          <Input placeholder="Квартира" {...useText()} />
        </InputGroup>
      </Specimen>
      <Specimen title="InputForm">
        <InputForm placeholder="Другое" checked={isOther} onCheckChanged={setIsOther} {...useText()} />
        <InputForm variant="radio" checked={isOwn} onCheckChanged={setIsOwn} {...useText('Свой вариант')} />
      </Specimen>
      <Specimen title="InvisibleInput">
        <InvisibleInput placeholder="Название" {...useText('Ремонт кухни')} />
        <InvisibleInput placeholder="Название" {...useText()} />
      </Specimen>
    </>
  )
}
