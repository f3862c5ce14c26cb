/*
 * Holds the board's content: orders by id, secondary items such as carousels by id, and the
 * positions that put both in sequence. Rows read through atoms derived for one id each.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {atomsById} from '../atoms/atomsById'
import {snippetAtomsOf} from '../atoms/snippetAtomsOf'
import {filterOrdersBoardCarousel, type SecondaryItemMap} from '../items/BoardItem'
import type {SnippetMap} from '../items/KeSearchSnippet'
import {type BoardItemPosition, snippetPositions} from '../items/positions'

/** Every order that the board knows, also those inside carousels. */
export const byIdAtom = accountAtom<SnippetMap>({})

export const ordersBoardSecondaryItemsByIdAtom = accountAtom<SecondaryItemMap>({})

/** No id stands here twice. */
export const boardItemsPositionListAtom = accountAtom<BoardItemPosition[]>([])

export const createSnippetByIdAtom = snippetAtomsOf(byIdAtom)

export const createCarouselByIdAtom = atomsById(id =>
  atom(get => filterOrdersBoardCarousel(get(ordersBoardSecondaryItemsByIdAtom)[id])),
)

/**
 * Counts positions, not the records of `byIdAtom`, which would add the orders inside carousels.
 */
export const boardSnippetsCountAtom = atom(get => snippetPositions(get(boardItemsPositionListAtom)).length)
