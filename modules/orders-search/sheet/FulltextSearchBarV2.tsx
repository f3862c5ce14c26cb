import {useResetValueOnDefaultChange} from '@vandro/hooks'
import {useState} from 'react'
import {Input, type InputProps, useTheme} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {FULLTEXT_EDIT_MODE_TEST_ID, FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2} from './constants'

interface Props extends Pick<InputProps, 'placeholder' | 'returnKeyType' | 'onSubmitEditing'> {
  value: string
  onChangeText(text: string): void
  onCleared(): void
}

export function FulltextSearchBarV2({
  value,
  placeholder = FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2,
  onChangeText,
  onCleared,
  ...keyboardProps
}: Props) {
  const {colors} = useTheme()
  // The value comes back through the sheet's portal a drawing late; a field that waited for it would lose its caret.
  const [text, setText] = useState(value)
  useResetValueOnDefaultChange(setText, value)

  function type(typed: string) {
    setText(typed)
    onChangeText(typed)
  }

  return (
    <Input
      {...keyboardProps}
      testID={FULLTEXT_EDIT_MODE_TEST_ID}
      size="small"
      value={text}
      placeholder={placeholder}
      keepPlaceholderOnFocus
      leading={<Icon24Search color={colors.g500} />}
      autoFocus
      showClearIcon
      onChangeText={type}
      onClear={onCleared}
    />
  )
}
