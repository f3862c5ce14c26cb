import {memo} from 'react'
import {Icon24XClose} from '../../icons'
import {InputTrailing, type InputTrailingProps} from './InputTrailing'

/** Stands beside a text that is being typed: drawn anew for each letter, it would cost more than the field. */
export const InputClearButton = memo(function InputClearButton(props: Omit<InputTrailingProps, 'children'>) {
  return (
    <InputTrailing {...props} aria-label="Очистить">
      <Icon24XClose />
    </InputTrailing>
  )
})
