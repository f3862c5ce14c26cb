import {useAtomValue} from 'jotai'
import {useMemo} from 'react'
import {profileIdAtom} from '~/entities/ke-profile-entity'
import {toPortfolioBlocks} from './portfolioBlocks'
import {usePrepPortfolioDataQuery} from './portfolioData.generated'

/**
 * The profile's albums and photos. After a first load that has failed the lists are empty: the block then leads to the
 * gallery, which loads for itself.
 */
export function usePortfolioFacade() {
  const {data: answer, isFetched, refetch} = usePrepPortfolioDataQuery({prep_id: useAtomValue(profileIdAtom)})
  const data = useMemo(() => ({details: toPortfolioBlocks(answer)}), [answer])
  // The query's own `isLoading` rises again when a failed first load is repeated, which would hide the block.
  return {isLoading: !isFetched, refetchData: refetch, data}
}
