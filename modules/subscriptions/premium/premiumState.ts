import {accountAtom} from '@vandro/ke-common/account/accountState'
import type {PremiumSubscriptionScreen} from '@vandro/network/schema.generated'
import {useAtom} from 'jotai'
import xor from 'lodash/xor'

export type PremiumSubscriptionScreenData = PremiumSubscriptionScreen

const selectedSpecIdsAtom = accountAtom<string[]>([])
const fromPageAtom = accountAtom<string | undefined>(undefined)
/** Null when the server has answered without the screen. */
const screenDataAtom = accountAtom<PremiumSubscriptionScreenData | null | undefined>(undefined)

/** What the premium screen shares with the selector of specialities above it. */
export function usePremiumSubscriptionsState() {
  const [selectedSpecIds, setSelectedSpecIds] = useAtom(selectedSpecIdsAtom)
  const [fromPage, setFromPage] = useAtom(fromPageAtom)
  const [screenData, setScreenData] = useAtom(screenDataAtom)
  return {
    fromPage,
    setFromPage,
    screenData,
    setScreenData,
    selectedSpecIds,
    setSelectedSpecIds,
    selectedSpecialities:
      screenData?.availableSpecialities.filter(({id}) => selectedSpecIds.includes(id)) ?? [],
    toggleSpecId: (id: string) => setSelectedSpecIds(ids => xor(ids, [id])),
  }
}
