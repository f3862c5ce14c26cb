/*
 * Sets the edit screen's header through the navigation options and holds the search text that the
 * screen filters by. Typing updates this text and starts a search for the current list; opening or
 * closing the search bar clears it and hides or shows the title part. While changes are pending,
 * the back button, the hardware button and the gesture are all turned off, and `cancel` takes
 * their place. The screen gets back the text, the animated header value and a scroll handler for
 * the shadow.
 */
import {usePersistCallback} from '@vandro/hooks'
import {
  BaseNavigationBarStyles,
  CollapsibleHeaderOptions,
  createShadowToggleOnScroll,
  useRkeNavigation,
} from '@vandro/rke-navigation'
import {upperFirst} from '@vandro/utils'
import {
  getPlatformGestureEnabled,
  IS_ANDROID,
  useBooleanAnimatedValue,
  useHardwareBackButtonAvailable,
} from '@vandro/utils-rn'
import {getDefaultStore} from 'jotai'
import {useLayoutEffect, useState} from 'react'
import {Image, StyleSheet, View} from 'react-native'
import {editorState} from '~/entities/specialties'
import {TOKENS} from '~/shared/ui/uikit'
import {NavigationButton, R, Text} from '~/shared/ui/uikit-rke'
import {hasDisplayCutout} from '~/shared/ui/uikit-rke/styles/cutout'
import {hasPendingChanges, resetSpecialties, unansweredIdsAtom} from '../editor/choice'
import {getActiveSearchQuery} from '../editor/listStack'
import {getRootSpecialties} from '../editor/loading'
import {search} from '../editor/searching'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {SearchBar} from '../search/SearchBar'

interface TitleProps {
  title?: string
  isMainSpecialtySelected: boolean
}

interface Options extends TitleProps {
  dataId: string
  blockNavigation: boolean
}

/** The title, the search bar, and the way out: back while nothing is pending, else only "Отмена". */
export function useEditHeader({dataId, title, isMainSpecialtySelected, blockNavigation}: Options) {
  const navigation = useRkeNavigation()
  const [searchText, setSearchText] = useState('')
  const [shadowEnabled, setShadowEnabled] = useState(false)
  const [showHeader, headerShown] = useBooleanAnimatedValue(true)
  // Without this, the hardware back button would still leave the screen with changes pending.
  useHardwareBackButtonAvailable(navigation, !blockNavigation)

  // The text filters the rows at hand at once, while `search` looks for suggestions for the same
  // `dataId`. Both must get the same text.
  const type = usePersistCallback((text: string) => {
    setSearchText(text)
    search(dataId, text)
  })
  // The count and the query are read before `type('')`, which starts another search and could
  // change them. The event is sent even if the field has no text; just the new search is skipped
  // then.
  const clearSearch = usePersistCallback(() => {
    const hitsCount = editorState.read().specialtyInfoMap[dataId]?.suggestions.length ?? 0
    SpecialtiesEditorAnalytics.EditModeSearchClear(getActiveSearchQuery() ?? '', hitsCount)
    if (searchText) type('')
  })
  // Runs both when the search bar becomes active and when it stops, so each search starts and ends
  // with a cleared field.
  const onActiveStateChanged = usePersistCallback((isActive: boolean) => {
    clearSearch()
    showHeader(!isActive)
  })

  // A layout effect, so that the header changes before the screen is painted. The search bar is
  // part of the options, so each typed letter has to set them again through `searchText`.
  useLayoutEffect(() => {
    // The options for pending changes are spread last so that they replace the usual title style
    // and take the left button away.
    const optionsFor = CollapsibleHeaderOptions({
      title: <Title title={title} isMainSpecialtySelected={isMainSpecialtySelected} />,
      shadowEnabled,
      containerStyle: styles.headerContainer,
      titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
      bottomComponent: (
        <SearchBar
          value={searchText}
          onChangeText={type}
          clearSearch={clearSearch}
          onActiveStateChanged={onActiveStateChanged}
        />
      ),
      ...(blockNavigation && {
        leftComponent: null,
        rightComponent: <NavigationButton label="Отмена" onPress={cancel} />,
        titleContainerStyle: [BaseNavigationBarStyles.titleContainerWithoutBackButton, styles.besideCancel],
      }),
    })
    // The builder expects a route, so it gets a minimal one holding just the animated value that
    // collapses the header.
    navigation.setOptions({
      ...optionsFor({route: {params: {animatedOffset: headerShown}}}),
      gestureEnabled: getPlatformGestureEnabled(!blockNavigation),
    })
  }, [
    navigation,
    title,
    isMainSpecialtySelected,
    blockNavigation,
    shadowEnabled,
    headerShown,
    searchText,
    type,
    clearSearch,
    onActiveStateChanged,
  ])

  // The list must pass its scroll events to `onScroll`, or the shadow under the header would never
  // change.
  return {searchText, headerShown, onScroll: createShadowToggleOnScroll(shadowEnabled, setShadowEnabled)}
}

/** A save that has left can't be called back. What one without an answer has done is seen in a new list. */
function cancel() {
  if (editorState.read().isSaving) return
  // Read before the reset, so it tells of the saves as they stood when the button was pressed.
  const mayBeSaved = getDefaultStore().get(unansweredIdsAtom).length > 0
  resetSpecialties()
  // What is ticked meanwhile would vanish.
  if (mayBeSaved) void getRootSpecialties(true, () => !hasPendingChanges(editorState.read()))
}

/**
 * Falls back to a general title while the name is not loaded. The text may shrink and is cut to
 * one line, which leaves room for the tick.
 */
const Title = ({title, isMainSpecialtySelected}: TitleProps) => (
  <View style={styles.title}>
    <Text header18 numberOfLines={1} textColor={TOKENS.colors.g500} style={styles.titleText}>
      {upperFirst(title || 'Специальности')}
    </Text>
    {isMainSpecialtySelected && (
      <Image source={R.images.check} tintColor={TOKENS.colors.g500} style={styles.titleCheck} />
    )}
  </View>
)

/**
 * Taller on phones with a display cutout. It is worked out once, when the module is loaded, and
 * used just outside Android.
 */
const IOS_HEADER_HEIGHT = hasDisplayCutout() ? 132 : 108

const styles = StyleSheet.create({
  headerContainer: {minHeight: IS_ANDROID ? 88 : IOS_HEADER_HEIGHT},
  besideCancel: {marginRight: TOKENS.spaces.m[4]},
  title: {flexShrink: 1, flexDirection: 'row', alignItems: 'center', paddingRight: TOKENS.spaces.m[3]},
  titleText: {flexShrink: 1},
  titleCheck: {width: 13, height: 10, marginLeft: 8},
})
