import {useEffect, useState} from 'react'
import {AppRegistry, ScrollView} from 'react-native'
import {fetchOrders, type Order} from './fetchOrders'
import {OrderRow} from './OrderRow'

const isTextOnly = new URLSearchParams(location.search).has('textOnly')

const textOf = ({id, title, description, price, lastUpdateDate}: Order) => ({
  id,
  title,
  description,
  price,
  lastUpdateDate,
})

/**
 * The least that the toolkit needs to draw the orders of the app's board: one request, and every row at once, so that
 * scrolling is left to the browser. It takes nothing from the app, and stays the same while the app grows.
 */
function Reference() {
  const [orders, setOrders] = useState<Order[]>([])
  useEffect(() => {
    void fetchOrders().then(setOrders)
  }, [])
  return (
    <ScrollView testID="orders_board">
      {orders.map(order => (
        <OrderRow key={order.id} order={isTextOnly ? textOf(order) : order} />
      ))}
    </ScrollView>
  )
}

AppRegistry.registerComponent('reference', () => Reference)
AppRegistry.runApplication('reference', {rootTag: document.getElementById('root')})
