// No screen reaches this, only the gallery.
import {useEffect, useRef} from 'react'
import type {TextInput} from 'react-native'
import {textField} from '~/platform/textField'
import {useCombinedRef} from '../../hooks/useCombinedRef'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Checkbox} from '../Checkbox/Checkbox'
import {Input, type InputProps} from '../Input/Input'
import {Radio} from '../Radio/Radio'
import type {ToggleVariant} from '../Toggle/toggleLook'

export interface InputFormProps extends Omit<InputProps, 'actionComponent'> {
  variant?: 'checkbox' | 'radio'
  checked?: boolean
  onCheckChanged?: (checked: boolean) => void
  /** Focusing the field leaves the toggle as it is. */
  disableAutoCheck?: boolean
  /** `invalid` is for the field alone. */
  checkboxInvalid?: boolean
  toggleVariant?: ToggleVariant
}

/** An input with a toggle beside it: focusing the field checks the toggle, and checking it focuses the field. */
export function InputForm({
  variant = 'checkbox',
  checked,
  onCheckChanged,
  disableAutoCheck,
  checkboxInvalid,
  toggleVariant,
  onFocus,
  ref,
  ...inputProps
}: InputFormProps) {
  const styles = useStyleSheet(styleSheet)
  const [field, setField] = useCombinedRef<TextInput>(ref)
  const wasChecked = useRef(checked)
  useEffect(() => {
    if (checked && !wasChecked.current) textField.focus(field.current)
    wasChecked.current = checked
  }, [checked, field])

  const Control = variant === 'radio' ? Radio : Checkbox
  return (
    <Input
      {...inputProps}
      ref={setField}
      onFocus={event => {
        if (!disableAutoCheck && !checked) onCheckChanged?.(true)
        onFocus?.(event)
      }}
      actionComponent={
        <Control
          checked={checked}
          onChange={onCheckChanged}
          disabled={inputProps.disabled}
          invalid={checkboxInvalid}
          variant={toggleVariant}
          style={styles.toggle}
        />
      }
    />
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  toggle: {marginLeft: theme.spaces[5], marginRight: theme.spaces[1]},
}))
