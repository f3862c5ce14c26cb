/*
 * Draws the row of filter chips under the search field and carries out their removal. The chips
 * are a local copy of the stored filters, so a removed chip can go before new filters arrive. A
 * removal has two steps: its start only counts the chip as leaving, which lets the row fold early,
 * and its completion checks the connection and then changes the filters. A filter chip also opens
 * a sheet for its own filter, while the chip for the viewing order can only be removed.
 */
import {checkNetworkConnection} from '@vandro/ke-common/loading/checkNetworkConnection'
import {located} from '@vandro/utils'
import {getDefaultStore, useAtomValue} from 'jotai'
import {useState} from 'react'
import {ScrollView} from 'react-native'
import Animated, {useAnimatedStyle, withTiming} from 'react-native-reanimated'
import {
  applyQuickFilters,
  BoardType,
  getOrdersList,
  isHistoryFirstAtom,
  isLoadingOrdersAtom,
  OrdersFilterAnalytics,
  ordersFilterParamsSafeAtom,
  resetFiltersSelectedValuesAtom,
} from '~/entities/ke-orders-entity'
import {FilterItemModal, filterEventParams} from '~/modules/orders-filters'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {CHIPS_GAP, QuickFilterChipComponent} from './QuickFilterChipComponent'
import {useQuickFilterChips} from './useQuickFilterChips'

const BLOCK_HEIGHT = 44
const BLOCK_DURATION_MS = 300
const SCROLL_LOCATOR = 'filter_row_scrollview'
const HISTORY_FIRST_CHIP = {title: 'Сначала просмотренные'}

/** A chip for each chosen filter: a tap opens its sheet, its cross removes it at once. Without chips it folds away. */
export function QuickFilterChips({boardType = BoardType.NEW}: {boardType?: BoardType}) {
  const styles = useStyleSheet(styleSheet)
  const atoms = getDefaultStore()
  const {chips, setChips} = useQuickFilterChips()
  // The atom is read first, so that the hook runs on each render whatever the board is.
  const hasHistoryChip = useAtomValue(isHistoryFirstAtom) && boardType !== BoardType.MAP
  const [leavingCount, setLeavingCount] = useState(0)
  const [openFilterCode, setOpenFilterCode] = useState('')

  // Leaving chips are still in the list, so they are weighed against it. One chip with one leaving
  // gives 1 > 1, and the row folds along with the chip; two chips with one leaving give 2 > 1, and
  // it stays open.
  const isOpen = chips.length + Number(hasHistoryChip) > leavingCount
  const height = useAnimatedStyle(
    () => ({height: withTiming(isOpen ? BLOCK_HEIGHT : 0, {duration: BLOCK_DURATION_MS})}),
    [isOpen],
  )

  /** Without a connection the filter stays, and its chip comes back. */
  const removedBy = (remove: () => void) => ({
    // Updates work on the latest count, because several chips may be leaving at the same time.
    onRemoveStarted: () => setLeavingCount(count => count + 1),
    async onRemoveCompleted() {
      const isOnline = await checkNetworkConnection()
      // The list shortens before the count falls. The other way round, a render in between would
      // see 1 > 0 for the last chip and start to open the row again.
      if (isOnline) remove()
      setLeavingCount(count => count - 1)
      // The answer goes back to the chip, which has to know whether its filter is really gone.
      return isOnline
    },
  })

  // This order is a flag of its own and not a filter with a code, so it bypasses the reset by code
  // and loads the list directly.
  function removeHistoryFirst() {
    atoms.set(isHistoryFirstAtom, false)
    void getOrdersList()
  }

  function removeFilter(code: string) {
    setChips(shown => shown.filter(chip => chip.code !== code))
    atoms.set(resetFiltersSelectedValuesAtom, {
      filters: atoms.get(ordersFilterParamsSafeAtom),
      filterCodesToReset: [code],
    })
    // Only the board is passed on, so the value must already be reset by now.
    void applyQuickFilters({boardType})
  }

  const quickEvent = () => ({...filterEventParams(boardType), filter_mode: 'quick'})

  function openSheet(code: string) {
    // Read at the moment of the tap: while orders are loading, a tap opens nothing and reports
    // nothing.
    if (atoms.get(isLoadingOrdersAtom)) return
    setOpenFilterCode(code)
    OrdersFilterAnalytics.FilterOpen(quickEvent())
  }

  /** Reported however the sheet has closed, also by its button. */
  function closeSheet() {
    setOpenFilterCode('')
    OrdersFilterAnalytics.FilterBack(quickEvent())
  }

  return (
    <Animated.View style={[styles.block, height]}>
      <ScrollView
        horizontal
        {...located(SCROLL_LOCATOR)}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="always"
        contentContainerStyle={styles.chips}
      >
        {hasHistoryChip && (
          <QuickFilterChipComponent
            testID="IsHistoryFirstChip"
            item={HISTORY_FIRST_CHIP}
            {...removedBy(removeHistoryFirst)}
          />
        )}
        {chips.map(chip => (
          <QuickFilterChipComponent
            key={chip.code}
            testID={`${boardType}_filter_button_${chip.code}`}
            item={chip}
            onPress={() => openSheet(chip.code)}
            {...removedBy(() => removeFilter(chip.code))}
          />
        ))}
      </ScrollView>
      {!!openFilterCode && (
        <FilterItemModal
          isUpdateBoardMode
          filterItemCode={openFilterCode}
          boardType={boardType}
          onClose={closeSheet}
        />
      )}
    </Animated.View>
  )
}

/**
 * The chips keep the full height while the block shrinks around them, so folding clips them and
 * doesn't squeeze them.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  block: {width: '100%', overflow: 'hidden'},
  chips: {height: BLOCK_HEIGHT, alignItems: 'center', gap: CHIPS_GAP, paddingHorizontal: spaces[4]},
}))
