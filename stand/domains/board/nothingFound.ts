/*
 * Builds the block that fills a board without orders. To name the cause, `viewFor` repeats the
 * search through `findOrders` with parts left out, and the first cause that fits wins: area,
 * words, filters, then the places of work. It relies on the caller to have found nothing already.
 */
import type {KeSearchEmptyStateView} from '@vandro/network/schema.generated'
import type {World} from '../../world'
import type {BoardItem} from './boardItem'
import {type BoardSearch, findOrders, isTextSearch} from './findOrders'

const NO_SUCH_WORDS: KeSearchEmptyStateView = {
  title: 'Ничего не нашлось',
  description: 'Попробуйте другие слова или посмотрите все заказы.',
  imageKey: 'FULLTEXT',
  button: {label: 'Сбросить поиск', actionType: 'reset_search'},
}

const NOTHING_IN_AREA: KeSearchEmptyStateView = {
  title: 'Здесь пока нет заказов',
  description: 'Передвиньте карту или уменьшите масштаб.',
  imageKey: 'MAP',
}

const FILTERED: KeSearchEmptyStateView = {
  title: 'Подходящих заказов не нашлось',
  description: 'Измените фильтры или загляните позже.',
  imageKey: 'FILTERS',
}

const NOTHING_NEAR: KeSearchEmptyStateView = {
  title: 'Там, где вы работаете, заказов пока нет',
  description: 'Добавьте в анкете районы, куда вы готовы ездить, или загляните позже.',
  imageKey: 'MAP',
}

function viewFor(world: World, accountId: string, search: BoardSearch) {
  const {coordinates, clusterId, ...elsewhere} = search
  // Without words the area is blamed at once. With words it is blamed only if the same search
  // finds something elsewhere.
  if (coordinates && (!isTextSearch(search) || findOrders(world, accountId, elsewhere).length))
    return NOTHING_IN_AREA
  if (isTextSearch(search)) return NO_SUCH_WORDS
  // Drops the saved filter too, so finding nothing even here rules the filters out.
  return findOrders(world, accountId, {filter: {}}).length ? FILTERED : NOTHING_NEAR
}

/** Stands alone on a board without orders and says what has emptied it. */
export const nothingFound = (world: World, accountId: string, search: BoardSearch): BoardItem => ({
  __typename: 'KeSearchEmptyState',
  id: 'nothing-found',
  type: 'EMPTY_STATE',
  view: viewFor(world, accountId, search),
})
