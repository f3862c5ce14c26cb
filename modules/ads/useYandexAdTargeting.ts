import {MILLISECONDS_IN_DAY} from '@vandro/utils'
import {useAdTargetingForYandexQuery} from './adTargeting.generated'
import {targetingOf} from './targeting'

export function useYandexAdTargeting() {
  const {data} = useAdTargetingForYandexQuery(undefined, {
    staleTime: MILLISECONDS_IN_DAY,
    gcTime: MILLISECONDS_IN_DAY,
    select: targetingOf,
  })
  return {targeting: data}
}
