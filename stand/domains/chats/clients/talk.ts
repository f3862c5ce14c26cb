import type {Order} from '../../board/order'
import type {Agreement} from './agreement'

export interface Talk {
  order: Order
  /** Whether this specialist has got the order. */
  isHired: boolean
  isDone?: boolean
  /** As the order's card shows it. */
  bidPrice?: string
  agreed: Agreement
  /** Of the client, oldest first. */
  said: string[]
}

export const isAtHome = ({order: {places}, agreed: {place}}: Pick<Talk, 'order' | 'agreed'>) =>
  place ? place === 'client' : places.includes('client')
