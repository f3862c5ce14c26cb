import {useEffect, useState} from 'react'
import {AppRegistry, FlatList} from 'react-native'
import {fetchOrders, type Order} from './fetchOrders'
import {OrderRow} from './OrderRow'

/**
 * The least that the toolkit needs to draw the orders of the app's board: one request, one list. It takes nothing
 * from the app, so that it stays the same while the app grows.
 */
function Reference() {
  const [orders, setOrders] = useState<Order[]>([])
  useEffect(() => {
    void fetchOrders().then(setOrders)
  }, [])
  return (
    <FlatList
      testID="orders_board"
      data={orders}
      keyExtractor={order => order.id}
      renderItem={({item}) => <OrderRow order={item} />}
    />
  )
}

AppRegistry.registerComponent('reference', () => Reference)
AppRegistry.runApplication('reference', {rootTag: document.getElementById('root')})
