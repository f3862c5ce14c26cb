import {StyleSheet, Text, View} from 'react-native'
import {light} from '~/shared/ui/uikit/tokens/colors'
import {BoardFailure} from './board/BoardFailure'
import {BoardList} from './board/BoardList'
import {useBoard} from './board/useBoard'

export function OrdersScreen() {
  const board = useBoard()
  return (
    <View style={styles.screen}>
      <Text accessibilityRole="header" style={styles.heading}>
        Заказы
      </Text>
      {board.status === 'failed' && <BoardFailure onRetry={board.retry} />}
      {board.status === 'ready' && <BoardList orders={board.orders} onEndReached={board.loadMore} />}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: light.backgroundSecondary},
  heading: {
    fontSize: 28,
    lineHeight: 32,
    paddingHorizontal: 24,
    paddingVertical: 16,
    color: light.textPrimary,
  },
})
