/*
 * Serves the saved filter of the calling account: the query lists the filters with its choices,
 * and the mutation replaces it. Both work on the one store taken from the world, so a query after
 * a save sees the new choices.
 */
import type {MutationSetKeSearchBoardFiltersArgs} from '@vandro/network/schema.generated'
import type {CreateDomain} from '../../contract'
import {createSuitability} from '../board/createSuitability'
import {createSavedFilters} from './createSavedFilters'
import {filterList} from './filterList'

export const domain: CreateDomain = world => {
  const savedFilters = world.use(createSavedFilters)

  return {
    query: {
      keSearchBoardFilter: (_arguments, {account}) =>
        filterList(savedFilters.of(account.id), world.use(createSuitability).specialtiesOf(account.id)),
    },
    mutation: {
      setKeSearchBoardFilters({filter}: MutationSetKeSearchBoardFiltersArgs, {account}) {
        savedFilters.save(account.id, filter)
        return {status: 'OK'}
      },
    },
  }
}
