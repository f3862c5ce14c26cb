/*
 * Builds the collapsible header from the suggest params and sets it on the navigation. The search
 * bar reports whether it is active, and that drives one animated value, which is the header's
 * offset and is also returned, so the screen can move along with it. Typed text and a cancel go on
 * to the handlers.
 */
import {BaseNavigationBarStyles, CollapsibleHeaderOptions, useRkeNavigation} from '@vandro/rke-navigation'
import {IS_IOS, useBooleanAnimatedValue} from '@vandro/utils-rn'
import {useLayoutEffect, useRef} from 'react'
import {StyleSheet, type TextInput} from 'react-native'
import type {SuggestParams} from '~/entities/suggest'
import {textField} from '~/platform/textField'
import {NavigationButton, NewNativeSearchBar, type SearchBarHandle} from '~/shared/ui/uikit-rke'

/** They must keep their identity: a changed one sets the header anew. */
interface Handlers {
  /** Absent while there is nothing to reset. */
  onReset?(): void
  onSearchLineChanged(text: string): void
  onSearchCancelled(): void
}

/** The title, the reset button and the search bar. The first two slide away while the specialist types. */
export function useSuggestHeader(
  params: SuggestParams,
  {onReset, onSearchLineChanged, onSearchCancelled}: Handlers,
) {
  const {
    title = '',
    isSearchEnabled,
    searchPlaceholder,
    openSearchOnMount,
    headerTitleContainerStyle,
  } = params
  const navigation = useRkeNavigation()
  // With openSearchOnMount the bar mounts focused, so the top row starts out hidden to match.
  const [showTopRow, topRowShown] = useBooleanAnimatedValue(!openSearchOnMount)
  const bar = useRef<SearchBarHandle>(null)
  const field = useRef<TextInput>(null)

  // A layout effect runs before the paint, so the screen is not first drawn with an older header.
  useLayoutEffect(() => {
    const optionsFor = CollapsibleHeaderOptions({
      title,
      shadowEnabled: false,
      titleContainerStyle: [BaseNavigationBarStyles.titleContainerShiftedLeft, headerTitleContainerStyle],
      rightComponent: onReset && <NavigationButton label="Сбросить" onPress={onReset} />,
      bottomComponent: isSearchEnabled && (
        <NewNativeSearchBar
          ref={bar}
          textInputRef={field}
          style={styles.bar}
          placeholderText={searchPlaceholder}
          isInitiallyFocused={openSearchOnMount}
          onChangeText={onSearchLineChanged}
          onActiveStateChanged={isActive => showTopRow(!isActive)}
          onCancel={() => {
            // The bar gets no value prop, so its text can only be emptied through the handle.
            bar.current?.setValue('')
            onSearchCancelled()
          }}
        />
      ),
    })
    // The offset is handed over in a route object made here, so the screen's real route params
    // need not carry an animated value.
    navigation.setOptions(optionsFor({route: {params: {animatedOffset: topRowShown}}}))
  }, [
    navigation,
    title,
    headerTitleContainerStyle,
    isSearchEnabled,
    searchPlaceholder,
    openSearchOnMount,
    topRowShown,
    showTopRow,
    onReset,
    onSearchLineChanged,
    onSearchCancelled,
  ])

  // The ref is read when the search is started, not when the hook runs, so a bar mounted later is
  // still found.
  return {topRowShown, startSearching: () => textField.focus(field.current)}
}

const styles = StyleSheet.create({
  bar: {flex: 1, height: 50, marginTop: IS_IOS ? 8 : 0},
})
