import {FlashList} from '@shopify/flash-list'
import {useEffect, useState} from 'react'
import {AppRegistry} from 'react-native'
import {fetchOrders, type Order} from './fetchOrders'
import {OrderRow} from './OrderRow'

const keyOf = ({id}: Order) => id
const drawRow = ({item}: {item: Order}) => <OrderRow order={item} />

/** The bare page's rows in the list that the board uses, which draws them while it scrolls. */
function ListReference() {
  const [orders, setOrders] = useState<Order[]>([])
  useEffect(() => {
    void fetchOrders().then(setOrders)
  }, [])
  return <FlashList testID="orders_board_view" data={orders} keyExtractor={keyOf} renderItem={drawRow} />
}

AppRegistry.registerComponent('reference', () => ListReference)
AppRegistry.runApplication('reference', {rootTag: document.getElementById('root')})
