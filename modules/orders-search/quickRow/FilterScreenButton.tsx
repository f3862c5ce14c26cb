/*
 * Draws the square button that opens the filter screen, with the number of chosen filters at its
 * corner. A press first calls the parent's handler and then reports the opening, with the session
 * read from the store at that moment, so a change of session alone doesn't redraw the button.
 */
import {getDefaultStore} from 'jotai'
import {View} from 'react-native'
import {BoardType, OrdersFilterAnalytics, sessionDataAtom} from '~/entities/ke-orders-entity'
import {Button, Counter, createStyleSheet, useButtonIconColor, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24Filter} from '~/shared/ui/uikit/icons'
import {FULLTEXT_SEARCH_HEIGHT} from '../sheet/constants'
import {useFitlerCount} from './useFitlerCount'

interface Props {
  boardType?: BoardType
  customTestID?: string
  /** Opens the filter screen. */
  onPress(): void
}

export function FilterScreenButton({
  boardType = BoardType.NEW,
  customTestID = 'filter_screen_button',
  onPress,
}: Props) {
  const styles = useStyleSheet(styleSheet)
  // With three filters chosen and "seen first" on, the board shows 4 and the map 3.
  const count = useFitlerCount(boardType === BoardType.MAP)
  const iconColor = useButtonIconColor('tertiary')

  function open() {
    onPress()
    // The board's session, on the map too.
    const {sessionId, sessionDate} = getDefaultStore().get(sessionDataAtom)
    OrdersFilterAnalytics.FilterOpen({
      board_search_id: sessionId,
      board_search_dt: sessionDate,
      board_type: boardType,
      filter_mode: 'full',
    })
  }

  return (
    <View>
      <Button
        testID={customTestID}
        accessibilityLabel="Фильтры"
        variant="tertiary"
        size="s"
        icon={<Icon24Filter color={iconColor} />}
        style={styles.button}
        onPress={open}
      />
      {count > 0 && (
        <Counter size="s" style={styles.counter}>
          {count}
        </Counter>
      )}
    </View>
  )
}

/**
 * The counter lies over the button's corner and reaches 4 beyond it. It takes no touches, so a tap
 * on the number still presses the button.
 */
const styleSheet = createStyleSheet(({theme}) => ({
  button: {width: FULLTEXT_SEARCH_HEIGHT, height: FULLTEXT_SEARCH_HEIGHT, borderRadius: theme.radii.m},
  counter: {position: 'absolute', top: -4, right: -4, pointerEvents: 'none'},
}))
