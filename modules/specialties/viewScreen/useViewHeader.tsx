import {useDebounce, usePersistCallback} from '@vandro/hooks'
import {
  BaseNavigationBarStyles,
  CollapsibleHeaderOptions,
  NAVIGATION,
  rkeNavigation,
  useRkeNavigation,
  useRkeRoute,
} from '@vandro/rke-navigation'
import {useBooleanAnimatedValue, useCustomHardwareBackButtonHandler} from '@vandro/utils-rn'
import {useCallback, useEffect, useLayoutEffect, useRef, useState} from 'react'
import {SpecialtiesAnalytics} from '~/entities/ke-profile-entity'
import {SearchBar} from '../search/SearchBar'

const TYPING_PAUSE_MS = 300

/** The way back and the search bar. Over an empty list the bar shows only once the specialist asks to search. */
export function useViewHeader(hasSpecialties: boolean) {
  const navigation = useRkeNavigation()
  const {focusSearch, redirectTo} = useRkeRoute<'specialtiesViewScreen'>().params ?? {}
  const [searchText, setSearchText] = useState('')
  const [isSearchActive, setIsSearchActive] = useState(false)
  const [wantsFocus, setWantsFocus] = useState(!!focusSearch)
  const [showHeader, headerShown] = useBooleanAnimatedValue(true)
  const clearSearch = useCallback(() => setSearchText(''), [])

  const goBack = usePersistCallback(() => {
    if (redirectTo !== NAVIGATION.OrdersList) return navigation.goBack()
    navigation.setParams({redirectTo: undefined})
    rkeNavigation.goTo(NAVIGATION.OrdersList)
  })
  useCustomHardwareBackButtonHandler(navigation, goBack)

  // "Отмена" empties the field before it is known to have lost the focus, and the event is to name what was typed.
  const lastTyped = useRef('')
  const reportCancel = usePersistCallback(() => {
    SpecialtiesAnalytics.SearchCancel({search_query_text: lastTyped.current})
    lastTyped.current = ''
    clearSearch()
  })
  // The first drawing counts as a cancel too: the reports begin each visit with one.
  useEffect(() => {
    if (isSearchActive) SpecialtiesAnalytics.SearchOpen()
    else reportCancel()
  }, [isSearchActive, reportCancel])

  useLayoutEffect(() => {
    function type(text: string) {
      setSearchText(text)
      lastTyped.current = text
    }
    function onActiveStateChanged(isActive: boolean) {
      showHeader(!isActive)
      setIsSearchActive(isActive)
      setWantsFocus(isActive)
    }
    const optionsFor = CollapsibleHeaderOptions({
      title: 'Услуги и цены',
      titleContainerStyle: BaseNavigationBarStyles.titleContainerShiftedLeft,
      shadowEnabled: false,
      onGoBackPress: goBack,
      bottomComponent: (hasSpecialties || wantsFocus) && (
        <SearchBar
          value={searchText}
          isInitiallyFocused={wantsFocus}
          onChangeText={type}
          clearSearch={clearSearch}
          onActiveStateChanged={onActiveStateChanged}
        />
      ),
    })
    navigation.setOptions(optionsFor({route: {params: {animatedOffset: headerShown}}}))
  }, [navigation, goBack, hasSpecialties, wantsFocus, searchText, clearSearch, showHeader, headerShown])

  return {
    headerShown,
    isSearchActive,
    searchQuery: useDebounce(searchText, TYPING_PAUSE_MS),
    startSearch: () => setWantsFocus(true),
    clearSearch,
  }
}
