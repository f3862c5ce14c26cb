/*
 * Puts the whole filter form together and decides what becomes of the edits. The rows change the
 * shared selection at once, and the count follows it. The button marks the edits as applied and
 * saves them; leaving the screen without that mark puts the saved values back. The order of
 * sorting is different: it is edited as a local copy and reaches the board only through the
 * button.
 */
import {useThrottledCallback} from '@vandro/hooks'
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {useOnScreenLeft} from '@vandro/rke-navigation'
import {useFocusedRowInView} from '@vandro/utils-rn'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useEffect, useRef, useState} from 'react'
import {Animated, ScrollView, View} from 'react-native'
import {
  applyFilters,
  BoardType,
  boardOriginAtom,
  isHistoryFirstAtom,
  OrdersFilterAnalytics,
  ordersFilterParamsSafeAtom,
  PageSource,
  resetFiltersSelectedValuesAtom,
  returnToSavedFilters,
  selectedValuesAtom,
  setFiltersInitialSelectedValuesAtom,
} from '~/entities/ke-orders-entity'
import {BottomBar, createStyleSheet, Divider, useStyleSheet} from '~/shared/ui/uikit'
import {ShowOrdersButton} from '../count/ShowOrdersButton'
import {useOrdersCount} from '../count/useOrdersCount'
import {filterEventParams} from '../filterEventParams'
import {FilterItemModal} from '../sheets/FilterItemModal'
import {FilterItemsBlock, Header, IsHistoryFirstRadio, NavigateToGeoWidget} from './blocks'
import {FilterViewFactory} from './FilterViewFactory'
import {useScrollDividers} from './useScrollDividers'

/**
 * Repeated taps on reset within this second are throttled, and their events with them.
 */
const RESET_PAUSE_MS = 1000

interface Props {
  boardType: BoardType
  navigateBack(): void
  onNavigateToGeoWidgetPress(): void
}

/** Edits the selection. The button saves it; every other way out returns to what the server has saved. */
export function SnippetsFilter({boardType, navigateBack, onNavigateToGeoWidgetPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const atoms = getDefaultStore()
  const isOnBoard = boardType !== BoardType.MAP
  const filters = useAtomValue(ordersFilterParamsSafeAtom)
  // Follows the live selection, so every edit in a row or a sheet leads to a new count.
  const count = useOrdersCount(useAtomValue(selectedValuesAtom))
  const [isHistoryFirst, setIsHistoryFirst] = useHistoryFirstChoice()
  // Holds the code of the filter whose sheet is open; an empty one means that no sheet is shown.
  const [openFilterCode, setOpenFilterCode] = useState('')
  const {scrollProps, topOpacity, bottomOpacity} = useScrollDividers()
  const {scrollRef, contentRef, onRowFocusChange, onScrollViewLayout} = useFocusedRowInView()
  // A ref, because the leaving handler and a second tap must see the new value at once, without
  // waiting for a render.
  const isApplied = useRef(false)
  // Keeps the list of the first render, to tell later by reference whether another one has
  // arrived.
  const filtersAtOpening = useRef(filters)

  // The function itself is passed, so React calls it only at the first render and the account of
  // that moment is watched.
  const [account] = useState(watchAccount)

  useOnScreenLeft(() => {
    // Applied edits must stay, and after a change of account the old filters mustn't be written
    // into the new one's selection.
    if (isApplied.current || !account.isCurrent()) return
    // A list that came meanwhile has built the board's chips from the edits, so they are built again too.
    if (filters !== filtersAtOpening.current) returnToSavedFilters()
    else atoms.set(setFiltersInitialSelectedValuesAtom, filters)
    OrdersFilterAnalytics.FilterBack({...filterEventParams(boardType), filter_mode: 'full'})
  })

  function apply() {
    if (isApplied.current) return
    // Set before applyFilters, which is given the way back: leaving the screen would otherwise
    // undo the edits being saved. It also makes a second tap do nothing.
    isApplied.current = true
    // Written first, so the new order is already in place when the filters are applied. The map
    // has no sorting, so its button leaves the board's order alone.
    if (isOnBoard) atoms.set(isHistoryFirstAtom, isHistoryFirst)
    // Only an origin from a push notification is passed on; any other becomes undefined.
    const fromPage = atoms.get(boardOriginAtom) === PageSource.PUSH ? PageSource.PUSH : undefined
    applyFilters({boardType, fromPage, navigateBack})
  }

  // The dependencies give the callback the current list and board type; with an old list it would
  // reset the wrong filters.
  const reset = useThrottledCallback(
    () => {
      OrdersFilterAnalytics.FilterReset(filterEventParams(boardType))
      // Without the list nothing is shown to reset, and an edit would keep the saved choice from arriving.
      if (filters.length) atoms.set(resetFiltersSelectedValuesAtom, {filters})
    },
    RESET_PAUSE_MS,
    [boardType, filters],
  )

  function openListFilterModal(code: string) {
    setOpenFilterCode(code)
    OrdersFilterAnalytics.FilterOpen({...filterEventParams(boardType), filter_mode: 'quick'})
  }

  return (
    <>
      <Header onClose={navigateBack} onReset={reset} />
      <Animated.View style={{opacity: topOpacity}}>
        <Divider />
      </Animated.View>
      <ScrollView
        {...scrollProps}
        ref={scrollRef}
        keyboardShouldPersistTaps="handled"
        onLayout={event => {
          // This onLayout comes after the spread and replaces the one from the dividers. Both need
          // the size, so both are called; without this line the dividers would miss it.
          scrollProps.onLayout?.(event)
          onScrollViewLayout(event)
        }}
      >
        <View ref={contentRef} style={styles.content}>
          <FilterItemsBlock title="Фильтр заказов">
            <FilterViewFactory
              filterList={filters}
              openListFilterModal={openListFilterModal}
              onRowFocusChange={onRowFocusChange}
            />
          </FilterItemsBlock>
          {isOnBoard && (
            <FilterItemsBlock title="Сортировка заказов">
              <IsHistoryFirstRadio isHistoryFirst={isHistoryFirst} onChange={setIsHistoryFirst} />
            </FilterItemsBlock>
          )}
          <NavigateToGeoWidget onPress={onNavigateToGeoWidgetPress} />
        </View>
      </ScrollView>
      <Animated.View style={{opacity: bottomOpacity}}>
        <Divider />
      </Animated.View>
      <BottomBar useDivider={false}>
        <ShowOrdersButton {...count} testID="apply_filter_button" onPress={apply} />
      </BottomBar>
      {!!openFilterCode && (
        <FilterItemModal
          filterItemCode={openFilterCode}
          boardType={boardType}
          onClose={() => setOpenFilterCode('')}
        />
      )}
    </>
  )
}

/** A copy of the board's order, which only the button writes back. */
function useHistoryFirstChoice() {
  const ofBoard = useAtomValue(isHistoryFirstAtom)
  const [choice, setChoice] = useState(ofBoard)
  // The state takes the board's order only at the first render, so later changes are copied here.
  // Such a change replaces a choice that hasn't been applied yet.
  useEffect(() => setChoice(ofBoard), [ofBoard])
  return [choice, setChoice] as const
}

const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  content: {gap: spaces[8], paddingHorizontal: grids.containerHorizontalContent, paddingVertical: spaces[4]},
}))
