/*
 * Shows Checkbox, Radio and Switcher in the same set of states, then with labels. All three accept
 * ToggleProps, so one table of props and one stateful wrapper can serve them. The checkbox with a
 * count is the exception: the page itself holds its state.
 */
import {type ComponentType, useState} from 'react'
import {Checkbox, Radio, Switcher, type ToggleProps} from '~/shared/ui/uikit'
import {Specimen} from '../Specimen'

const STATES: ToggleProps[] = [
  {},
  {checked: true},
  {checked: true, variant: 'primary'},
  {invalid: true},
  {disabled: true},
  {disabled: true, checked: true},
]

/**
 * The checked prop is just the starting value. State is passed after the spread so that it wins;
 * the other way round, a given checked would pin the control.
 */
function Tappable({Control, ...props}: ToggleProps & {Control: ComponentType<ToggleProps>}) {
  const [checked, setChecked] = useState(props.checked)
  return <Control {...props} checked={checked} onChange={setChecked} />
}

/**
 * The serialized state is the key, so two entries with identical props would clash.
 */
export default function TogglesPage() {
  const [isRemote, setIsRemote] = useState(true)
  return (
    <>
      {Object.entries({Checkbox, Radio, Switcher}).map(([name, Control]) => (
        <Specimen key={name} title={name} inRow>
          {STATES.map(state => (
            <Tappable key={JSON.stringify(state)} Control={Control} {...state} />
          ))}
        </Specimen>
      ))}
      <Specimen title="label">
        <Checkbox
          variant="secondary"
          label="Дистанционно"
          count={128}
          checked={isRemote}
          onChange={setIsRemote}
        />
        <Tappable Control={Checkbox} label="Согласен с условиями и с тем, что длинная подпись переносится" />
        <Tappable Control={Radio} label="За час" subtitle="Клиент платит за время" />
        <Tappable Control={Radio} label="За услугу" subtitle="Недоступно" disabled />
        <Tappable Control={Switcher} label="Отправить контакты" labelPosition="start" fullWidth checked />
      </Specimen>
    </>
  )
}
