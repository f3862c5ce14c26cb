// No screen reaches this, only the gallery.
import {
  BottomSheetFlatList,
  type BottomSheetScrollableProps,
  useBottomSheetInternal,
} from '@gorhom/bottom-sheet'
import {usePersistCallback} from '@vandro/hooks'
import {type ComponentType, type ReactElement, useCallback} from 'react'
import {type FlatListProps, type NativeScrollEvent, StyleSheet, type ViewProps} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue} from 'react-native-reanimated'
import type {AutoSuggestViewProps} from '../AutoSuggest/AutoSuggestView'
import type {AutoSuggestItem} from '../AutoSuggest/suggestions'
import {BottomSheetAutoSuggestInputContainer} from './BottomSheetAutoSuggestInputContainer'
import {BottomSheetInput} from './BottomSheetInput'

/** What a suggest view is given inside a sheet. */
export type SheetSuggestProps<Item extends AutoSuggestItem = AutoSuggestItem> = Pick<
  AutoSuggestViewProps<Item>,
  'style' | 'InputComponent' | 'InputContainer' | 'FlatListComponent'
>

type Focusable = Pick<BottomSheetScrollableProps, 'focusHook'>

/** The library's types hide `onScroll`, yet it is called everywhere, and a scroll-events hook only on phones. */
const SheetList = BottomSheetFlatList as <Item>(props: FlatListProps<Item> & Focusable) => ReactElement

interface Props<Item extends AutoSuggestItem> extends Focusable {
  AutoSuggestComponent: ComponentType<SheetSuggestProps<Item>>
  animatedOnScroll?: (event: NativeScrollEvent) => void
}

/** Fills a sheet, down to its footer, with a suggest view that uses the sheet's own input and list. */
export function BottomSheetSuggestContainer<Item extends AutoSuggestItem>({
  AutoSuggestComponent,
  animatedOnScroll,
  focusHook,
}: Props<Item>) {
  const {animatedLayoutState} = useBottomSheetInternal()
  const isListScrolled = useSharedValue(false)
  const aboveFooter = useAnimatedStyle(() => ({
    marginBottom: Math.max(0, animatedLayoutState.value.footerHeight),
  }))

  const noteScroll = usePersistCallback((event: NativeScrollEvent) => {
    isListScrolled.value = event.contentOffset.y > 0
    animatedOnScroll?.(event)
  })

  // Both keep their identity, or the list and the field would be mounted anew at every letter.
  const FlatListComponent = useCallback(
    (props: FlatListProps<Item>) => (
      <SheetList
        {...props}
        focusHook={focusHook}
        onScroll={event => {
          noteScroll(event.nativeEvent)
          props.onScroll?.(event)
        }}
      />
    ),
    [focusHook, noteScroll],
  )
  const InputContainer = useCallback(
    (props: ViewProps) => <BottomSheetAutoSuggestInputContainer {...props} isListScrolled={isListScrolled} />,
    [isListScrolled],
  )

  return (
    <Animated.View style={[styles.filling, aboveFooter]}>
      <AutoSuggestComponent
        style={styles.filling}
        InputComponent={BottomSheetInput}
        InputContainer={InputContainer}
        FlatListComponent={FlatListComponent}
      />
    </Animated.View>
  )
}

const styles = StyleSheet.create({filling: {flex: 1}})
