import type {AdTargeting} from '@vandro/network/schema.generated'
import type {AdRequest} from '~/platform/ads/contract'
import type {AdTargetingForYandexQuery} from './adTargeting.generated'

/** What an advertiser may know of the specialist. */
type Targeting = {pid: string} & AdTargeting

export function targetingOf({me}: AdTargetingForYandexQuery): Targeting | null {
  const {pid, adTargetingForYandex} = me?.profile ?? {}
  return pid && adTargetingForYandex ? {pid, ...adTargetingForYandex} : null
}

/** The advertising service knows the facts by these numbered names. */
export const adRequestOf = (targeting: Targeting, system: 'ios' | 'android'): AdRequest => ({
  age: targeting.age ?? '',
  parameters: {
    puid1: targeting.specialties?.join(':') ?? '',
    puid2: system,
    puid3: targeting.projects?.join(':') ?? '',
    puid4: targeting.geo ?? '',
    puid5: targeting.active ? '1' : '0',
    puid6: targeting.legalState ?? '',
    puid7: targeting.rating ?? '',
    puid8: targeting.age ?? '',
    puid9: targeting.pid,
  },
})
