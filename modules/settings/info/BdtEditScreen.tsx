import {useRkeRoute} from '@vandro/rke-navigation'
import {located} from '@vandro/utils'
import {useState} from 'react'
import {Input, showToast} from '~/shared/ui/uikit'
import {PROFILE_INFO_INPUT_ACCESSIBILITY_LABEL} from '../constants'
import {maskBirthDate, showBirthDate, toStoredBirthDate} from './birthDate'
import {ItemEditorPage} from './ItemEditorPage'
import {useItemEditor, useSentText} from './useItemEditor'

const DATE_LENGTH = 10

const complain = (text: string) => showToast(text, {design: 'danger'})

export function BdtEditScreen() {
  const {item} = useRkeRoute<'bdtEditor'>().params
  const [text, setText] = useState(showBirthDate(useSentText(item) ?? item.extra?.value ?? ''))
  const editor = useItemEditor({
    item,
    onRefused: complain,
    toShown: value => ({text: showBirthDate(value), extra: {value}}),
  })

  function type(typed: string) {
    setText(maskBirthDate(typed))
    editor.onEdited()
  }

  function submit() {
    const stored = toStoredBirthDate(text)
    if (stored) editor.save(stored)
    else complain(text ? 'Введите корректную дату в формате дд.мм.гггг' : 'Введите дату рождения')
  }

  return (
    <ItemEditorPage editor={editor} onSavePress={submit}>
      <Input
        {...located(PROFILE_INFO_INPUT_ACCESSIBILITY_LABEL)}
        size="small"
        keyboardType="number-pad"
        value={text}
        placeholder={item.placeholder_value ?? ''}
        maxLength={DATE_LENGTH}
        onChangeText={type}
      />
    </ItemEditorPage>
  )
}
