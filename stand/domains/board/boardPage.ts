import {GraphQLError} from 'graphql'
import type {Order} from './order'

export interface BoardPage {
  orders: Order[]
  /** How many orders stand on the pages before this one. */
  above: number
  /** The last order of the page before. */
  previous?: string
  nextCursor: string | null
}

interface PageRequest {
  cursor?: string | null
  pageSize: number
  /** Orders that come before all others, such as those that the specialist has opened. */
  isFirst(order: Order): boolean
}

interface Cursor {
  id: string
  updatedAt: number
  isFirst: boolean
  above: number
}

/** Goes on behind the last order of the page before, so that new orders at the top move nothing. */
export function boardPage(found: Order[], {cursor, pageSize, isFirst}: PageRequest): BoardPage {
  const sorted = [...found.filter(isFirst), ...found.filter(order => !isFirst(order))]
  const last = cursor ? readCursor(cursor) : null
  const rest = last ? sorted.filter(order => isBehind(order, isFirst(order), last)) : sorted
  const orders = rest.slice(0, pageSize)
  const above = last?.above ?? 0
  const end = orders.at(-1)

  return {
    orders,
    above,
    previous: last?.id,
    nextCursor:
      end && rest.length > pageSize
        ? writeCursor({...end, isFirst: isFirst(end), above: above + orders.length})
        : null,
  }
}

const isBehind = (order: Order, isFirst: boolean, last: Cursor) =>
  isFirst === last.isFirst ? order.updatedAt < last.updatedAt : last.isFirst

const writeCursor = ({id, updatedAt, isFirst, above}: Cursor) =>
  [id, updatedAt, isFirst ? 1 : 0, above].join('.')

function readCursor(text: string): Cursor {
  const [, id, updatedAt, isFirst, above] = /^(\d+)\.(\d+)\.([01])\.(\d+)$/.exec(text) ?? []
  if (!id) throw new GraphQLError('Unknown cursor')
  return {id, updatedAt: Number(updatedAt), isFirst: isFirst === '1', above: Number(above)}
}
