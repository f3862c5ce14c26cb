import {useConditionalEffectOnce} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import {isPurchaseUnderWayAtom} from '~/modules/payment'

/**
 * A purchase reloads only the screen that began it. One that was opened while the purchase ran has loaded too early,
 * and would sell the same thing again.
 */
export function useAfterEarlierPurchase(reload: () => void) {
  const isUnderWay = useAtomValue(isPurchaseUnderWayAtom)
  const [wasUnderWay] = useState(isUnderWay)
  useConditionalEffectOnce(reload, wasUnderWay && !isUnderWay)
}
