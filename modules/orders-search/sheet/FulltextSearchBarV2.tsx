/*
 * Wraps the kit's input as the search bar of the sheet, with focus on opening and a cross to clear
 * it.
 */
import {Input, type InputProps, useTheme} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {FULLTEXT_EDIT_MODE_TEST_ID, FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2} from './constants'
import {useOwnText} from './useOwnText'

interface Props extends Pick<InputProps, 'returnKeyType' | 'onSubmitEditing'> {
  value: string
  onChangeText(text: string): void
  onCleared(): void
}

/**
 * The keyboard props are spread first, so the bar's own settings win over them.
 */
export function FulltextSearchBarV2({value, onChangeText, onCleared, ...keyboardProps}: Props) {
  const {colors} = useTheme()
  // The input shows the hook's text, not value itself, and typing goes through the hook to
  // onChangeText.
  const [text, type] = useOwnText(value, onChangeText)
  return (
    <Input
      {...keyboardProps}
      testID={FULLTEXT_EDIT_MODE_TEST_ID}
      size="small"
      value={text}
      placeholder={FULLTEXT_SEARCH_EDIT_MODE_PLACEHOLDER_V2}
      keepPlaceholderOnFocus
      leading={<Icon24Search color={colors.g500} />}
      autoFocus
      showClearIcon
      onChangeText={type}
      onClear={onCleared}
    />
  )
}
