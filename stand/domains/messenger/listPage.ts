/*
 * Builds one page of a specialist's chat list. The messengers under the requested filters are
 * gathered into a set, so one that matches two filters appears once. Each then gets a text cursor
 * by which the list is both sorted, newest first, and cut for the next page.
 */
import type {UserRkeMessengersByFilterArgs} from '@vandro/network/schema.generated'
import type {Account} from '../../contract'
import type {World} from '../../world'
import {lastMessage, type Messenger} from '../chats/chat'
import {createMessengerFields} from '../chats/messengerFields'
import {createFilters} from './createFilters'

const NO_CHATS = {
  title: 'Чатов пока нет',
  description: 'Откликнитесь на заказ, и здесь появится переписка с клиентом',
}
const EMPTY_ARCHIVE = {
  title: 'В архиве пусто',
  description: 'Сюда попадают чаты заказов, от которых вы отказались',
}

/** Sorts as text, and stays true when other messengers move: the next page begins below this time. */
function cursorOf({chats, id}: Messenger) {
  const time = Math.max(0, ...chats.map(chat => lastMessage(chat)?.at ?? 0))
  // Padding to 14 digits makes text order agree with number order: bare '9' would sort above '10'.
  // The id parts messengers whose last messages have the same time, and one without messages
  // counts as time 0 and goes last.
  return `${String(time).padStart(14, '0')}-${id}`
}

export function listPage(
  world: World,
  account: Account,
  {after, first, filterTypes}: UserRkeMessengersByFilterArgs,
) {
  const messengers = new Set(filterTypes.flatMap(id => world.use(createFilters).messengersUnder(account, id)))
  const edges = [...messengers]
    .map(messenger => ({
      cursor: cursorOf(messenger),
      node: () => world.use(createMessengerFields).view(messenger),
    }))
    .filter(({cursor}) => !after || cursor < after)
    .sort((a, b) => (a.cursor < b.cursor ? 1 : -1))

  const emptyState = filterTypes.includes('archive') ? EMPTY_ARCHIVE : NO_CHATS
  // The total and the empty state come from the whole set, not from what is left after the cursor,
  // so they are the same on a page past the end.
  return {
    totalCount: messengers.size,
    emptyStateInfo: messengers.size ? null : emptyState,
    edges: edges.slice(0, first ?? 20),
  }
}
