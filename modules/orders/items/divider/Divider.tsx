/*
 * Marks the end of the new orders with a rosette, a title and, for known actions, a button to the
 * map. The action from the button data is looked up in `MAP_PARAMS`, and what is found there
 * decides both whether the button is drawn and how the map opens. A tap is reported before the
 * parent gets those parameters.
 */
import {NBSP} from '@vandro/utils/characters'
import {getDefaultStore} from 'jotai'
import {View} from 'react-native'
import {
  BoardType,
  filtersForAnalyticsAtom,
  type KeSearchDivider,
  OrdersBoardAnalytics,
  sessionAnalyticsDataAtom,
} from '~/entities/ke-orders-entity'
import {Button, createStyleSheet, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {Rosette} from './Rosette'

/**
 * The no-break space keeps the last three words from breaking after the first of them.
 */
const DEFAULT_TITLE = `Вы посмотрели все${NBSP}новые заказы`

export interface DividerPressParams {
  zoomToDoubleR?: boolean
}

/** How each action opens the map. A button with another action is not shown. */
const MAP_PARAMS: Record<string, DividerPressParams> = {OPEN_MAP: {}, OPEN_MAP_2R: {zoomToDoubleR: true}}

interface Props extends Pick<KeSearchDivider, 'title' | 'button'> {
  itemIndex: number
  onPressItem(mapParams: DividerPressParams): void
}

/** Stands below the last new order. */
export function Divider({title, button, itemIndex, onPressItem}: Props) {
  const styles = useStyleSheet(styleSheet)
  // The lookup is exact, so 'open_map' finds nothing, and neither does a missing button.
  // `OPEN_MAP` gives an empty object, which is still truthy and therefore shows the button.
  const mapParams = MAP_PARAMS[button?.actionType ?? '']

  // The event carries the title as it was received, so when the default is drawn for a missing
  // title, `text` is undefined.
  function openMap(params: DividerPressParams) {
    const {get} = getDefaultStore()
    OrdersBoardAnalytics.BoardNotificationClick(
      {
        ...get(sessionAnalyticsDataAtom),
        text: title ?? undefined,
        button: button?.label,
        board_notification_type: 'unseen_orders_end',
        board_item_index: itemIndex,
        board_type: BoardType.NEW,
      },
      get(filtersForAnalyticsAtom),
    )
    onPressItem(params)
  }

  return (
    <View style={styles.divider}>
      <Rosette />
      <Typography font="HeadingXS" style={styles.title}>
        {title || DEFAULT_TITLE}
      </Typography>
      {mapParams && (
        <Button variant="primaryDark" size="s" onPress={() => openMap(mapParams)}>
          {button?.label}
        </Button>
      )}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  divider: {alignItems: 'center', gap: spaces[3], padding: spaces[6], paddingBottom: spaces[8]},
  title: {textAlign: 'center'},
}))
