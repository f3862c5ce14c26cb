import {useAdTargetingForYandexQuery} from './adTargeting.generated'
import {targetingOf} from './targeting'

const DAY_MS = 24 * 60 * 60 * 1000

export function useYandexAdTargeting() {
  const {data} = useAdTargetingForYandexQuery(undefined, {
    staleTime: DAY_MS,
    gcTime: DAY_MS,
    select: targetingOf,
  })
  return {targeting: data}
}
