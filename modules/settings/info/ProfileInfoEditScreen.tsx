import {useOnFirstRender} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useRkeRoute} from '@vandro/rke-navigation'
import {isEmailValid, located} from '@vandro/utils'
import {useRef, useState} from 'react'
import {setPrepViewModeration} from '~/entities/interface-data'
import {os} from '~/platform/os'
import {CONSTRAINTS, Input, type InputHandle} from '~/shared/ui/uikit-rke'
import {
  AVAILABLE_EMPTY_ITEM_IDS,
  DEFAULT_LARGE_MODE,
  DEFAULT_MAX_LENGTH,
  DEFAULT_MULTILINE,
  DEFAULT_SHOW_CLEAR_BUTTON,
  PROFILE_INFO_INPUT_ACCESSIBILITY_LABEL,
  PROFILE_ITEM_CODE_EMAIL,
} from '../constants'
import {ItemEditorPage} from './ItemEditorPage'
import {useItemEditor, useSentText} from './useItemEditor'
import {useUnfinishedText} from './useUnfinishedText'

/** How far the input grows. On a low screen the keyboard leaves less room. */
const BOX_HEIGHT = CONSTRAINTS.WINDOW_HEIGHT > 600 ? 200 : 134
const KEYBOARD_DELAY_MS = os.select({ios: 300, android: 50})

/** Opening the editor counts as having seen what the moderator decided. */
export function ProfileInfoEditScreenWrap() {
  const dispatch = useAppDispatch()
  const {item} = useRkeRoute<'ProfileInfoEdit'>().params
  useOnFirstRender(() => dispatch(setPrepViewModeration(item.code)))
  return <ProfileInfoEditScreen />
}

/** Edits one text of the profile. */
export function ProfileInfoEditScreen() {
  const {item, onSuccess} = useRkeRoute<'ProfileInfoEdit'>().params
  const input = useRef<InputHandle>(null)
  const [start] = useState(useSentText(item) ?? item.text)
  const [text, setText] = useState(start)
  const [errorMessage, setErrorMessage] = useState('')
  const editor = useItemEditor({item, onRefused: complain, onSuccess})
  useUnfinishedText(item, {text, start, goOnWith: type})

  function complain(reason: string) {
    setErrorMessage(reason)
    // On a small screen with the keyboard up, the place of the message is behind the save bar.
    editor.scrollToEnd(0)
  }

  function type(typed: string) {
    setText(typed)
    setErrorMessage('')
    editor.onEdited()
  }

  function submit() {
    if (!text && !AVAILABLE_EMPTY_ITEM_IDS.includes(item.code)) return input.current?.showEmptyInputError()
    if (item.code === PROFILE_ITEM_CODE_EMAIL && !isEmailValid(text ?? '')) {
      return complain('Убедитесь, что правильно ввели адрес')
    }
    editor.save(text)
  }

  return (
    <ItemEditorPage editor={editor} onSavePress={submit}>
      <Input
        ref={input}
        {...located(PROFILE_INFO_INPUT_ACCESSIBILITY_LABEL)}
        value={text}
        placeholder={item.placeholder_value ?? ''}
        maxLength={item.maxLength ?? DEFAULT_MAX_LENGTH}
        multiline={item.multiline ?? DEFAULT_MULTILINE}
        largeMode={item.largeMode ?? DEFAULT_LARGE_MODE}
        showClearButton={item.showClearButton ?? DEFAULT_SHOW_CLEAR_BUTTON}
        textStyle={[{maxHeight: BOX_HEIGHT}, item.fullHeightInput && {minHeight: BOX_HEIGHT}]}
        errorMessage={errorMessage}
        errorAlwaysVisible
        onChange={type}
        onFocus={() => editor.scrollToEnd(KEYBOARD_DELAY_MS)}
      />
    </ItemEditorPage>
  )
}
