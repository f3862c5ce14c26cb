import type {Account} from '../../contract'
import type {Person} from './chat'

const MINUTE = 60

/** Writes the marketplace's own messages. */
export const BOT: Person = {id: '1', extUserId: 'zelko', type: 'BOT', name: 'Зелко', isOnline: true}

export const SUPPORT: Person = {
  id: '2',
  extUserId: 'support',
  type: 'ADMIN',
  name: 'Анна из поддержки',
  gender: 'woman',
  avatar: '/avatars/woman-100.png',
  isOnline: true,
}

export const specialistOf = ({id, name}: Account): Person => ({
  id: `1${id}`,
  extUserId: id,
  type: 'PROFILE',
  name,
  isOnline: true,
})

/** Whoever waits for answers to an order has looked in within the last half an hour. */
export function newClient(
  {id, ...client}: Pick<Person, 'id' | 'name' | 'gender' | 'isOnline'>,
  {updatedAt, now}: {updatedAt: number; now: number},
): Person {
  const number = Number(id)
  return {
    ...client,
    id: `2${id}`,
    extUserId: `7${id}`,
    type: 'CLIENT',
    avatar: number % 4 === 0 ? undefined : `/avatars/${client.gender}-${(number % 97) + 1}.png`,
    lastOnlineTs: Math.max(updatedAt, now - ((number * 37) % 30) * MINUTE) * 1000,
  }
}
