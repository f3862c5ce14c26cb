import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {usePrepAnketaPinfFieldByTypeQuery} from './questionnaire.generated'

/** One field, asked for anew at every mount: it is about to be edited, so a cached answer won't do. */
export function usePinfData(code: string | undefined, enabled: boolean) {
  const {data, isError, isFetching, refetch} = usePrepAnketaPinfFieldByTypeQuery(
    {type: code ?? ''},
    {enabled, refetchOnMount: 'always', refetchOnWindowFocus: false},
  )
  return {
    pinf: (!isError && data?.prepAnketaPinfFieldByType) || undefined,
    refetchPinfData: refetch,
    isPinfDataFetching: isFetching,
  }
}

/** After a save: begins the loads that are under way anew. A field that has been loaded may be edited by now. */
export const reloadPinfData = (code: string) =>
  queryCache.invalidateQueries({
    queryKey: usePrepAnketaPinfFieldByTypeQuery.getKey({type: code}),
    predicate: ({state}) => state.fetchStatus === 'fetching',
  })
