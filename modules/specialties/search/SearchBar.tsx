/*
 * Wraps the native search bar so that clearing the text and cancelling the search both end in the
 * same callback, while the other props pass straight through.
 */
import type {RefObject} from 'react'
import {StyleSheet, type TextInput} from 'react-native'
import {NewNativeSearchBar} from '~/shared/ui/uikit-rke'

interface Props {
  value: string
  onChangeText(text: string): void
  clearSearch(): void
  onActiveStateChanged(isActive: boolean): void
  isInitiallyFocused?: boolean
  textInputRef?: RefObject<TextInput | null>
}

/**
 * The spread comes first, so the style, key type and handlers set below it win over a prop of the
 * same name.
 */
export const SearchBar = ({clearSearch, ...props}: Props) => (
  <NewNativeSearchBar
    {...props}
    style={styles.bar}
    returnKeyType="done"
    onCleared={clearSearch}
    onCancel={clearSearch}
  />
)

const styles = StyleSheet.create({bar: {flex: 1, paddingVertical: 0}})
