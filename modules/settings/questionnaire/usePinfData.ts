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
