/*
 * Checks how pages of the board are joined into one list of orders.
 */
import {ordersOfPages} from './boardOrders'

const page = (...items: {id: string; type: string; title?: string}[]) => ({
  keSearchBoardItems: {serverTs: 0, totalCount: 0, items: items.map(item => ({lastUpdateDate: 0, ...item}))},
})

test('an order that a newer one pushed onto the next page is listed once', () => {
  // Order 2 ends one page and opens the next, the stories are no order, and the last page is null.
  const pages = [
    page({id: '1', type: 'SNIPPET'}, {id: 'stories', type: 'STORIES'}, {id: '2', type: 'SNIPPET'}),
    page({id: '2', type: 'SNIPPET'}, {id: '3', type: 'SNIPPET'}),
    {keSearchBoardItems: null},
  ]
  expect(ordersOfPages(pages).map(order => order.id)).toEqual(['1', '2', '3'])
})
