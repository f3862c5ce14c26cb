/*
 * Pairs the log domain of the whole board with that of one part: list, filters, map or
 * suggestions.
 */
import {DomainEnum} from '@vandro/ke-logger'

export const LIST_TAGS = [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_LIST]
export const FILTERS_TAGS = [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_FILTERS]
export const MAP_TAGS = [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_MAP]
export const SUGGEST_TAGS = [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_SUGGEST]
