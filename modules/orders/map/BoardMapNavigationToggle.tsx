import {getDefaultStore} from 'jotai'
import {StyleSheet} from 'react-native'
import {
  BoardType,
  filtersForAnalyticsAtom,
  mapQueryParams,
  OrdersBoardAnalytics,
  OrdersMapAnalytics,
  sessionAnalyticsDataAtom,
  sessionDataAtom,
} from '~/entities/ke-orders-entity'
import {SegmentedControl} from '~/shared/ui/uikit'
import {growWithText} from '~/shared/ui/uikit/utils/growWithText'

const WIDTH = 190
/** What the two words need in letters of the usual size. */
const LEAST_WIDTH = 155

interface Props {
  /** The screen that the toggle stands on. */
  state: 'board' | 'map'
  /** The page from which the map was opened. */
  pageSource?: string
  testID?: string
  navigateToMap(): void
  navigateToBoard(): void
}

/** A press on either segment leads to the other screen. */
export function BoardMapNavigationToggle({state, pageSource, testID, navigateToMap, navigateToBoard}: Props) {
  const {get} = getDefaultStore()
  const isOnBoard = state === 'board'

  function openMap() {
    navigateToMap()
    OrdersBoardAnalytics.NavigateToMapClicked(
      {...get(sessionAnalyticsDataAtom), board_type: BoardType.NEW},
      get(filtersForAnalyticsAtom),
    )
  }

  function leaveMap() {
    navigateToBoard()
    OrdersMapAnalytics.ExitButtonClicked({
      sessionData: get(sessionDataAtom),
      fromPage: pageSource,
      ...mapQueryParams(),
    })
  }

  return (
    <SegmentedControl
      variant="dark"
      style={[styles.toggle, {width: Math.max(WIDTH, growWithText(LEAST_WIDTH))}]}
      activeIndex={isOnBoard ? 0 : 1}
      onChange={isOnBoard ? openMap : leaveMap}
    >
      <SegmentedControl.Item index={0} testID={testID}>
        Список
      </SegmentedControl.Item>
      <SegmentedControl.Item index={1}>Карта</SegmentedControl.Item>
    </SegmentedControl>
  )
}

const styles = StyleSheet.create({toggle: {maxWidth: '80%'}})
