import {TAB_BAR_HEIGHT} from '@vandro/rke-navigation'
import {StyleSheet, Text, View} from 'react-native'
import {useInsets} from '~/platform/screen'
import {light} from '~/shared/ui/uikit/tokens/colors'
import {BoardList} from './board/BoardList'
import {PageStatus} from './board/PageStatus'
import {useBoard} from './board/useBoard'

export function OrdersScreen() {
  const board = useBoard()
  const {top, bottom} = useInsets()
  return (
    <View style={[styles.screen, {paddingTop: top, paddingBottom: bottom + TAB_BAR_HEIGHT}]}>
      <Text accessibilityRole="header" style={styles.heading}>
        Заказы
      </Text>
      {board.status === 'ready' ? (
        <BoardList orders={board.orders} nextPage={board.nextPage} onEndReached={board.loadMore} />
      ) : (
        <PageStatus page={board} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: light.backgroundSecondary},
  heading: {
    fontSize: 28,
    lineHeight: 32,
    fontWeight: '600',
    padding: 16,
    color: light.textPrimary,
  },
})
