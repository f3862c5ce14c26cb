import type {KeSearchEmptyStateView} from '@vandro/network/schema.generated'
import type {BoardItem} from './boardItem'
import type {BoardSearch} from './findOrders'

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

const NOTHING_SUITS: KeSearchEmptyStateView = {
  title: 'Подходящих заказов не нашлось',
  description: 'Измените фильтры или загляните позже.',
  imageKey: 'FILTERS',
}

/** Stands alone on a board without orders and says what emptied it. */
export const nothingFound = (search: BoardSearch): BoardItem => ({
  __typename: 'KeSearchEmptyState',
  id: 'nothing-found',
  type: 'EMPTY_STATE',
  view: isTextSearch(search) ? NO_SUCH_WORDS : search.coordinates ? NOTHING_IN_AREA : NOTHING_SUITS,
})

export const isTextSearch = ({searchQuery, searchEntities}: BoardSearch) =>
  Boolean(searchQuery?.trim() || searchEntities?.length)
