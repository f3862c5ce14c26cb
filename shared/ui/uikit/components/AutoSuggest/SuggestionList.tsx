/*
 * Lists the suggestions, or a view for an empty list, and reports whether the list is scrolled
 * away from its top. For each item it works out the key, the highlighted parts and whether it is
 * the chosen one, and leaves the drawing to the row component. The report goes to the parent,
 * which shows a line by it.
 */
import {type ComponentType, memo, useCallback, useEffect} from 'react'
import {type FlatListProps, type ListRenderItem, type StyleProp, View, type ViewStyle} from 'react-native'
import {FlatList} from 'react-native-gesture-handler'
import {textField} from '~/platform/textField'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {type AutoSuggestItemProps, DefaultAutoSuggestItem} from './DefaultAutoSuggestItem'
import {NoSuggestions} from './NoSuggestions'
import {
  type AutoSuggestItem,
  getHighlightedPartsForAutoSuggest,
  getItemKey,
  type SuggestionKey,
} from './suggestions'

export interface SuggestionListProps<Item extends AutoSuggestItem>
  extends Pick<
    FlatListProps<Item>,
    'ItemSeparatorComponent' | 'ListHeaderComponent' | 'ListFooterComponent' | 'ListEmptyComponent'
  > {
  suggestions: readonly Item[]
  /**
   * Compared strictly with an item's key: the number 7 doesn't select an item whose key is '7'.
   */
  selectedSuggestionKey?: SuggestionKey
  onSuggestionSelected?: AutoSuggestItemProps<Item>['onSuggestionSelected']
  /**
   * Should give each item in the list a different key. The list gets the key as a string, while
   * the row and the handler get it as it was returned.
   */
  keyExtractor?: (item: Item, index: number) => SuggestionKey
  ItemComponent?: ComponentType<AutoSuggestItemProps<Item>>
  FlatListComponent?: ComponentType<FlatListProps<Item>>
  /** Laid over the list's own props. */
  scrollableProps?: Partial<FlatListProps<Item>>
  listContainerStyle?: StyleProp<ViewStyle>
  itemTestID?: string
}

function List<Item extends AutoSuggestItem>({
  suggestions,
  selectedSuggestionKey,
  onSuggestionSelected,
  keyExtractor = getItemKey,
  ItemComponent = DefaultAutoSuggestItem,
  FlatListComponent = FlatList,
  ListEmptyComponent = NoSuggestions,
  scrollableProps,
  listContainerStyle,
  itemTestID,
  onScrolledChange,
  ...listParts
}: SuggestionListProps<Item> & {onScrolledChange: (isScrolled: boolean) => void}) {
  const styles = useStyleSheet(styleSheet)
  // The loader takes the list's place, and the next list begins at its top.
  useEffect(() => () => onScrolledChange(false), [onScrolledChange])
  // A FlatList draws its rows again when this function changes, so whatever a row needs besides
  // its item belongs in the dependencies. Without the selected key there, the check mark would
  // stay on the old row.
  const renderItem: ListRenderItem<Item> = useCallback(
    ({item, index}) => {
      const key = keyExtractor(item, index)
      return (
        <View {...textField.keepsFocus} testID={itemTestID} style={styles.row}>
          <ItemComponent
            item={item}
            index={index}
            itemKey={key}
            highlightedParts={getHighlightedPartsForAutoSuggest(item.highlight)}
            isSelected={key === selectedSuggestionKey}
            onSuggestionSelected={onSuggestionSelected}
          />
        </View>
      )
    },
    [ItemComponent, keyExtractor, selectedSuggestionKey, onSuggestionSelected, itemTestID, styles.row],
  )
  // With a footer the empty view is left out, even when there are no suggestions.
  // `scrollableProps` can replace what stands above it, but not `onScroll`: that one is called
  // from the list's own handler, so the caller's can't cut off the report to the parent.
  return (
    <FlatListComponent
      {...listParts}
      testID="autoSuggestFlatList"
      data={suggestions}
      keyExtractor={(item, index) => String(keyExtractor(item, index))}
      renderItem={renderItem}
      ListEmptyComponent={listParts.ListFooterComponent ? null : ListEmptyComponent}
      // Or the first tap on a suggestion would only hide the keyboard.
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={[styles.content, listContainerStyle]}
      {...scrollableProps}
      onScroll={event => {
        // An offset below zero, as when iOS lets the list be pulled past its top, counts as not
        // scrolled.
        onScrolledChange(event.nativeEvent.contentOffset.y > 0)
        scrollableProps?.onScroll?.(event)
      }}
    />
  )
}

// While its properties keep their identity, typing draws only the input again.
export const SuggestionList = memo(List) as typeof List

/**
 * `flexGrow` stretches the content to the list's height when there is little in it, which gives
 * the empty view room to be centred.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  list: {flex: 1, paddingHorizontal: spaces[7]},
  content: {flexGrow: 1},
  row: {paddingVertical: spaces[1]},
}))
