/*
 * Sets up a board for tests: a new world, a gateway over the board and filter domains, and helpers
 * that ask it as a named sample account. Queries go through the gateway, while the order store and
 * the list of offered orders are reached directly in the same world, so a test can publish an
 * order and then see it in a page.
 */
import {SAMPLE_ACCOUNTS, type SampleAccount} from '../../accounts'
import type {CreateDomain} from '../../contract'
import {createGateway} from '../../transports/graphql'
import {createWorld} from '../../world'
import {domain as filters} from '../filters'
import {domain as board} from '.'
import {createOrders} from './createOrders'
import {findOrders} from './findOrders'

/**
 * The page size is fixed at 10, which a test that picks an order by its index counts on. Without
 * variables a page uses an empty filter together with the saved one.
 */
const PAGE = `query ($filter: KeSearchFrontFiltersInput = {}, $useSavedFilter: Boolean = true, $searchQuery: String,
  $searchEntities: [KeSearchEntityInput!], $sort: KeSearchSortEnum, $nextCursor: String) {
  answer: keSearchBoardItems(filter: $filter, useSavedFilter: $useSavedFilter, searchQuery: $searchQuery,
    searchEntities: $searchEntities, sort: $sort, nextCursor: $nextCursor, pageSize: 10) {
    nextCursor serverTs totalCount
    items {
      id type
      ... on KeSearchSnippet {
        title isFresh isViewed shouldRequestRefuseReasons images {original} secondPrice {value}
      }
      ... on KeSearchCarousel {snippets {id}}
    }
  }
}`

/**
 * Only id and type are asked of each item; the other fields come from the fragments for snippets
 * and carousels, hence optional.
 */
export interface Item {
  id: string
  type: string
  title?: string
  isFresh?: boolean
  isViewed?: boolean
  shouldRequestRefuseReasons?: boolean
  images?: unknown[]
  secondPrice?: object | null
  snippets?: {id: string}[]
}

interface Page {
  nextCursor: string | null
  serverTs: number
  totalCount: number
  items: Item[]
}

/** The board behind its real schema, asked by signed-in specialists. */
export function openBoard(...others: CreateDomain[]) {
  const world = createWorld(() => {})
  const gateway = createGateway([board, filters, ...others].map(createDomain => createDomain(world)))

  /** The field named "answer" of a document. */
  async function ask<T>(
    who: SampleAccount,
    document: string,
    variables: Record<string, unknown> = {},
  ): Promise<T> {
    const caller = {account: SAMPLE_ACCOUNTS[who], token: who, headers: {host: 'localhost'}}
    const {data, errors} = await gateway(document, variables, caller)
    // Throwing makes a failed query fail the test, so it can't go on with partial data.
    if (errors) throw new Error(JSON.stringify(errors))
    return (data as {answer: T}).answer
  }

  return {
    ask,
    use: world.use,
    orders: world.use(createOrders),
    /** The orders that one specialist is offered. */
    offered: (who: SampleAccount) => findOrders(world, SAMPLE_ACCOUNTS[who].id, {filter: {}}),
    page: (who: SampleAccount, search: Record<string, unknown> = {}) => ask<Page>(who, PAGE, search),
  }
}

/**
 * Snippets inside a carousel aren't included, only those that are items themselves.
 */
export const snippetsOf = ({items}: Page) => items.filter(({type}) => type === 'SNIPPET')
