import type {Account} from '../../contract'
import type {Order} from '../board/order'
import {CLIENT_NAMES} from '../board/orders/clientNames'
import type {Person} from './chat'

const HOUR = 60 * 60

/** Writes the marketplace's own messages. */
export const BOT: Person = {id: '1', extUserId: 'zelko', type: 'BOT', name: 'Зелко', isOnline: true}

export const SUPPORT: Person = {
  id: '2',
  extUserId: 'support',
  type: 'ADMIN',
  name: 'Анна из поддержки',
  gender: 'woman',
  avatar: '/avatars/woman-3.png',
  isOnline: true,
}

export const specialistOf = ({id, name}: Account): Person => ({
  id: `1${id}`,
  extUserId: id,
  type: 'PROFILE',
  name,
  isOnline: true,
})

export function clientOf({id, clientName, updatedAt, isClientOnline}: Order): Person {
  const gender = CLIENT_NAMES.man.includes(clientName) ? 'man' : 'woman'
  const number = Number(id)
  return {
    id: `2${id}`,
    extUserId: `7${id}`,
    type: 'CLIENT',
    name: clientName,
    gender,
    avatar: number % 4 === 0 ? undefined : `/avatars/${gender}-${(number % 12) + 1}.png`,
    isOnline: isClientOnline,
    lastOnlineTs: Math.max(updatedAt, Date.now() / 1000 - 5 * HOUR) * 1000,
  }
}
