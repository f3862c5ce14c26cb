import {getDefaultStore} from 'jotai'
import {StyleSheet, View} from 'react-native'
import {BoardType, OrdersFilterAnalytics, sessionDataAtom} from '~/entities/ke-orders-entity'
import {Button, Counter, useButtonIconColor} from '~/shared/ui/uikit'
import {Icon24Filter} from '~/shared/ui/uikit/icons'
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
  const count = useFitlerCount(boardType === BoardType.MAP)
  const iconColor = useButtonIconColor('tertiary')

  function open() {
    onPress()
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

const styles = StyleSheet.create({counter: {position: 'absolute', top: -6, right: -6, pointerEvents: 'none'}})
