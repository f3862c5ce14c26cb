import {nonNullable} from '@vandro/utils'
import {useKeProfileHeadInfoNoticesQuery} from './notices.generated'

/** What the server asks the specialist to look at, at the head of the profile tab. */
export function useNoticesWithActionBlock() {
  const {data, isLoading, refetch} = useKeProfileHeadInfoNoticesQuery(undefined)
  const profile = data?.me?.profile
  return {
    keProfileHeadInfoNotices: profile?.keProfileHeadInfoNotices?.filter(nonNullable) ?? [],
    isLoading,
    refetch,
  }
}
