/*
 * Unwraps the record from the query's answer, with null while any step of the path is absent.
 */
import {useKePrepZelkoStandardQuery} from './schedule.generated'

export function useZelkoStandardData() {
  const {data, refetch} = useKePrepZelkoStandardQuery(undefined)
  return {data: data?.me?.profile?.kePrepZelkoStandard ?? null, refetch}
}
