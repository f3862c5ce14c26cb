import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {os} from '../os'
import {openSystemWindow} from '../phone/systemWindow'
import type {DatePicker as Contract, DatePickerProps} from './contract'
import {dayText, withDay} from './dayText'

const CARD_STYLE = 'margin: auto; padding: 24px; border-radius: 4px; background: #fff;'
const BUTTONS_STYLE = 'display: flex; justify-content: flex-end; gap: 24px; margin-top: 24px;'

function createDateField({value, minimumDate}: DatePickerProps) {
  const field = document.createElement('input')
  field.type = 'date'
  field.value = dayText(value)
  field.min = dayText(minimumDate)
  field.required = true
  return field
}

function createButton(text: string, onClick: () => void) {
  const button = document.createElement('button')
  button.textContent = text
  button.addEventListener('click', onClick)
  return button
}

const DialogDatePicker: Contract = props => {
  const latest = useRef(props)
  latest.current = props

  useEffect(() => {
    const field = createDateField(latest.current)
    const finish = (date?: Date) => {
      close()
      latest.current.onChange(date)
    }
    const choose = () => {
      if (field.reportValidity()) finish(withDay(latest.current.value, field.value))
    }
    const buttons = document.createElement('div')
    buttons.style.cssText = BUTTONS_STYLE
    buttons.append(
      createButton('Отмена', () => finish()),
      createButton('ОК', choose),
    )
    const card = document.createElement('div')
    card.style.cssText = CARD_STYLE
    card.append(field, buttons)
    const close = openSystemWindow(card, () => latest.current.onChange())
    return close
  }, [])

  return null
}

const InlineDatePicker: Contract = ({value, minimumDate, onChange, ...rest}) => (
  <View {...rest}>
    <input
      type="date"
      value={dayText(value)}
      min={dayText(minimumDate)}
      onChange={event => event.target.value && onChange(withDay(value, event.target.value))}
    />
  </View>
)

export const DatePicker: Contract = os.select({android: DialogDatePicker, ios: InlineDatePicker})
