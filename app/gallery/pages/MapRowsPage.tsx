/*
 * Shows the orders list of the map inside a bottom sheet, together with the toggle between board
 * and map. The list gets no orders through props: showInSheet writes them to jotai's default
 * store. The page fills that store on mount, and two buttons replace its content with sample
 * orders or an empty state.
 */
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {generateSessionData, mapSessionDataAtom, setOrdersMapAtom} from '~/entities/ke-orders-entity'
import {fakePage} from '~/entities/ke-orders-entity/testing/fakePage'
import {BoardMapNavigationToggle, SnippetsListMap} from '~/modules/orders'
import {Button, useTheme} from '~/shared/ui/uikit'
import {BottomSheetDeprecated} from '~/shared/ui/uikit-rke'
import {Specimen} from '../Specimen'
import {sampleOrders} from '../sampleOrders'

/**
 * Index 0 is the low position and index 1 the high one, so snap > 0 means the sheet is raised.
 */
const SNAP_POINTS = [160, 680]

const NOTHING_HERE = {
  id: 'nothing',
  type: 'EMPTY_STATE',
  view: {title: 'Здесь заказов нет', description: 'Передвиньте карту или измените фильтры.'},
}

/**
 * Writes through the default store, outside React, so it reaches only components that read that
 * same store. The names differ on the two sides: secondaryItemsById becomes secondaryById, and
 * boardItemsPositionList becomes positionList.
 */
function showInSheet(items: Parameters<typeof fakePage>[0]) {
  const {byId, secondaryItemsById, boardItemsPositionList, totalCount} = fakePage(items)
  const {set} = getDefaultStore()
  set(setOrdersMapAtom, {
    byId,
    secondaryById: secondaryItemsById,
    positionList: boardItemsPositionList,
    totalCount,
  })
  set(mapSessionDataAtom, generateSessionData())
}

export default function MapRowsPage() {
  const {colors} = useTheme()
  const [screen, setScreen] = useState<'board' | 'map'>('map')
  const [snap, setSnap] = useState(0)
  // Runs once, on mount. showInSheet returns nothing, as an effect must unless it hands back a
  // cleanup function.
  useEffect(() => showInSheet(sampleOrders()), [])

  return (
    <View style={{height: 900, overflow: 'hidden'}}>
      <Specimen title="BoardMapNavigationToggle">
        <BoardMapNavigationToggle
          state={screen}
          navigateToMap={() => setScreen('map')}
          navigateToBoard={() => setScreen('board')}
        />
      </Specimen>
      <Specimen title="SnippetsListMap" inRow>
        <Button size="s" variant="secondary" onPress={() => showInSheet(sampleOrders())}>
          Заказы
        </Button>
        <Button size="s" variant="secondary" onPress={() => showInSheet([NOTHING_HERE])}>
          Пусто
        </Button>
      </Specimen>
      <BottomSheetDeprecated
        snapPoints={SNAP_POINTS}
        index={snap}
        onIndexChange={setSnap}
        style={{backgroundColor: colors.g200}}
      >
        <SnippetsListMap
          isSheetOpened={snap > 0}
          isSheetFullyOpened={snap > 0}
          bottomSheetTopOffset={0}
          paginationLoading={false}
          onEndReached={noop}
          handleRefuseOrder={noop}
          onSnippetPress={noop}
        />
      </BottomSheetDeprecated>
    </View>
  )
}
