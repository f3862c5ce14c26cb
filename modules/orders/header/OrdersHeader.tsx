/*
 * Draws the part of the board that stands above the orders, from the navbar and the stories down
 * to the promo banner. What is shown depends on two independent answers: whether the standard is
 * active in the store, and whether the search controls are there. The stories are mounted from the
 * start but told to wait until `isSettled`, so the first orders are painted before them. On layout
 * the measured height goes up through `setHeaderHeight`, for whoever places things relative to the
 * header.
 */
import {useAppSelector} from '@vandro/ke-common/store/hooks'
import {View} from 'react-native'
import {getIsZelkoStandardActive} from '~/entities/interface-data'
import {ZelkoStandardPromoBanner} from '~/modules/comfort-subscription'
import {QuickFiltersRow, useHasSearchControls} from '~/modules/orders-search'
import {InAppStoriesContainer} from '~/modules/stories'
import {ZelkoStandardWorkScheduleEntryPoint} from '~/modules/zelko-standard'
import {createStyleSheet, getLayoutHeight, useStyleSheet, useWindowInsets} from '~/shared/ui/uikit'
import {BOARD_ITEMS_MARGIN} from '../snippet/body/layout'
import {OrdersNavbar} from './OrdersNavbar'
import {openFilterScreen} from './openFilterScreen'
import {QUICK_FILTERS_PADDING_BOTTOM_V2} from './sizes'

/**
 * The no-break space keeps the one-letter preposition on the same line as the word after it.
 */
const PROMO_SUBTEXT = 'Подключите доступ и берите заказы с\u00a0первого отклика'

interface Props {
  /** A story to open, or the empty text. */
  storyId: string
  /** The first orders have been painted, and the stories may follow. */
  isSettled: boolean
  /**
   * Handed on untouched to the schedule entry point, so it has no effect while the standard is
   * inactive and that row is not drawn.
   */
  openStandardTimeslotsModal?: boolean
  /**
   * Called again when a block comes or goes and changes the height. The value includes the `top`
   * inset, which is padding of the measured view, but not the margin below it.
   */
  setHeaderHeight(height: number): void
}

/** The top of the board, which scrolls away with the list. */
export function OrdersHeader({storyId, isSettled, openStandardTimeslotsModal, setHeaderHeight}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {top} = useWindowInsets()
  const isStandard = useAppSelector(getIsZelkoStandardActive)
  const hasSearchControls = useHasSearchControls()

  return (
    <View
      style={[styles.header, {paddingTop: top}]}
      onLayout={event => setHeaderHeight(getLayoutHeight(event))}
    >
      <OrdersNavbar />
      <InAppStoriesContainer storyId={storyId} isDeferred={!isSettled} />
      {isStandard && (
        <View style={styles.schedule}>
          <ZelkoStandardWorkScheduleEntryPoint openStandardTimeslotsModal={openStandardTimeslotsModal} />
        </View>
      )}
      {hasSearchControls && (
        <QuickFiltersRow
          style={[styles.quickFilters, isStandard && styles.belowSchedule]}
          onFilterButtonPress={openFilterScreen}
        />
      )}
      <ZelkoStandardPromoBanner customSubtext={PROMO_SUBTEXT} />
    </View>
  )
}

/**
 * `belowSchedule` applies only when the schedule row is drawn as well; without that row the
 * filters need no gap above them.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  header: {marginBottom: BOARD_ITEMS_MARGIN, backgroundColor: theme.colors.g200},
  schedule: {flexDirection: 'row'},
  quickFilters: {marginBottom: QUICK_FILTERS_PADDING_BOTTOM_V2},
  belowSchedule: {marginTop: BOARD_ITEMS_MARGIN},
}))
