import {accountAtom} from '@vandro/ke-common/account/accountState'
import type {PremiumSubscriptionScreen} from '@vandro/network/schema.generated'
import {atom, useAtom, useAtomValue, useSetAtom} from 'jotai'
import {selectAtom} from 'jotai/utils'
import identity from 'lodash/identity'
import intersection from 'lodash/intersection'
import isEqual from 'lodash/isEqual'
import xor from 'lodash/xor'

export type PremiumSubscriptionScreenData = PremiumSubscriptionScreen

const chosenSpecIdsAtom = accountAtom<string[]>([])
const fromPageAtom = accountAtom<string | undefined>(undefined)
/** Null when the server has answered without the screen. */
const screenDataAtom = accountAtom<PremiumSubscriptionScreenData | null | undefined>(undefined)

/** A choice may outlive its sale, as that of an earlier period: nobody pays for what the page can't show. */
const selectedSpecIdsAtom = selectAtom(
  atom(get =>
    intersection(
      get(chosenSpecIdsAtom),
      get(screenDataAtom)?.availableSpecialities.map(({id}) => id),
    ),
  ),
  identity<string[]>,
  isEqual,
)

/** What the premium screen shares with the selector of specialities above it. */
export function usePremiumSubscriptionsState() {
  const selectedSpecIds = useAtomValue(selectedSpecIdsAtom)
  const setSelectedSpecIds = useSetAtom(chosenSpecIdsAtom)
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
