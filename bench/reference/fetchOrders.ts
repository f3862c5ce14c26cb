/**
 * Asks the server for orders in a single GraphQL request and hands them over in the shape that the
 * rows draw. Both the number of orders and the token come from the page's address, so whoever
 * opens the page decides them. The types describe the query's answer and have to change together
 * with it.
 */
export interface Place {
  prefix: string | null
  address: string | null
  geoplaces: {name: string}[] | null
}

export interface Photo {
  host: string
  original: string
  width: number
  height: number
}

export interface Order {
  id: string
  title: string | null
  description: string | null
  /**
   * In seconds; OrderRow multiplies it by 1000 for Date.
   */
  lastUpdateDate: number
  price: {prefix: string | null; value: string | null; suffix: string | null} | null
  images: Photo[] | null
  geo: Record<'remote' | 'orderLocation' | 'clientMayCome', Place | null> | null
  schedule: string | null
  status: {text: string} | null
  badges: {id: string; label: string}[] | null
}

/**
 * Put into the query three times, once for each kind of place, so all three have the same fields.
 */
const PLACE = '{ prefix address geoplaces { name } }'

const ORDERS = `query ReferenceOrders($pageSize: Int) {
  keSearchBoardItems(filter: {}, useSavedFilter: true, allVerticals: true, pageSize: $pageSize) {
    items { ... on KeSearchSnippet {
      id title description lastUpdateDate schedule
      price { prefix value suffix }
      images { host original width height }
      geo { remote ${PLACE} orderLocation ${PLACE} clientMayCome ${PLACE} }
      status { text }
      badges { id label }
    } }
  }
}`

/** As many orders of the board as the page's address asks for, at once. */
export async function fetchOrders(): Promise<Order[]> {
  // Without 'orders' in the address, Number(null) asks for 0 orders.
  const asked = new URLSearchParams(location.search)
  const answer = await fetch('/warp/v2/graphql', {
    method: 'POST',
    headers: {'content-type': 'application/json', authorization: `JWT ${asked.get('authToken')}`},
    body: JSON.stringify({query: ORDERS, variables: {pageSize: Number(asked.get('orders'))}}),
  })
  const {data} = await answer.json()
  // What is no order, such as a banner between two of them, comes without fields.
  return data.keSearchBoardItems.items.filter((item: Partial<Order>) => item.id)
}
