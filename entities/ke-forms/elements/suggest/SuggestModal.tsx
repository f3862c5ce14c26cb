/*
 * Splits a search field in two: an opener that only looks like an input, and a full-screen sheet
 * where the text is really typed. Neither keeps the search itself: text, items and loading state
 * come in as props, while typing, choosing and retrying go out through callbacks. Whether the
 * sheet is open is held by `sheet`, which the parent passes in and also opens.
 */
import {type ReactNode, useEffect, useRef} from 'react'
import {type StyleProp, StyleSheet, type TextInput, type ViewStyle} from 'react-native'
import {textField} from '~/platform/textField'
import {LoadFailure} from '~/shared/errors'
import {
  type AutoSuggestItem,
  AutoSuggestView,
  Button,
  Input,
  Loader,
  type ModalSheet,
  TOKENS,
} from '~/shared/ui/uikit'
import {Icon24Search} from '~/shared/ui/uikit/icons'
import {ElementModal} from '../sheets/ElementModal'

/**
 * Stands in for a null or undefined placeholder; an empty string is kept as given.
 */
const USUAL_PLACEHOLDER = 'Поиск'

interface Search {
  value?: string
  placeholder?: string | null
  isLoading?: boolean
}

/** Looks like a search field, and only opens the sheet. */
export function FakeSuggestInput({
  value,
  placeholder,
  isLoading,
  style,
  onPress,
}: Search & {style?: StyleProp<ViewStyle>; onPress(): void}) {
  return (
    <Input
      testID="keform_suggest_opener"
      fake
      multiline
      style={style}
      value={value}
      placeholder={placeholder ?? USUAL_PLACEHOLDER}
      leading={isLoading ? <Loader color="g400" /> : <Icon24Search color={TOKENS.colors.g500} />}
      onPress={onPress}
    />
  )
}

interface Props<Item> extends Search {
  sheet: ModalSheet
  /**
   * Has to be empty while `reload` is given, because the failure message takes the place of the
   * empty list.
   */
  items: Item[]
  /** Given while the last search has failed: an empty list would say that there is nothing to find. */
  reload?(): void
  /** Stands above the input. */
  header?: ReactNode
  /** A choice also ends the search. */
  closesOnSelect?: boolean
  onChangeText(text: string): void
  onSelect(item: Item): void
}

export function SuggestModal<Item extends AutoSuggestItem>({
  sheet,
  value,
  placeholder,
  isLoading,
  items,
  reload,
  header,
  closesOnSelect,
  onChangeText,
  onSelect,
}: Props<Item>) {
  const input = useRef<TextInput>(null)
  useEffect(() => {
    if (!sheet.isVisible) return
    // The sheet's window is there only after this turn.
    const timer = setTimeout(() => textField.focus(input.current), 0)
    // A sheet that is closed or unmounted before the timer fires must not take the focus any more.
    return () => clearTimeout(timer)
  }, [sheet.isVisible])

  // Without `closesOnSelect` the sheet stays open and the input is left alone, so several items
  // can be chosen in a row. `onSelect` is called in both cases, last.
  function select(item: Item) {
    if (closesOnSelect) {
      input.current?.blur()
      sheet.close()
    }
    onSelect(item)
  }

  return (
    <ElementModal
      {...sheet.props}
      type="screen"
      bottomBarContent={
        <Button variant="primaryDark" size="s" style={styles.done} onPress={sheet.close}>
          Готово
        </Button>
      }
    >
      {header}
      <AutoSuggestView
        style={styles.aboveKeyboard}
        inputProps={{
          ref: input,
          value,
          placeholder: placeholder ?? USUAL_PLACEHOLDER,
          leading: <Icon24Search color={TOKENS.colors.g500} />,
          trailing: null,
          onChangeText,
        }}
        scrollableProps={{scrollEnabled: false}}
        isLoading={isLoading}
        suggestions={items}
        ListEmptyComponent={reload && <LoadFailure reload={reload} />}
        onSuggestionSelected={(_key, item) => select(item)}
      />
    </ElementModal>
  )
}

const styles = StyleSheet.create({
  done: {alignSelf: 'flex-end'},
  aboveKeyboard: {flexGrow: 1, minHeight: 0},
})
