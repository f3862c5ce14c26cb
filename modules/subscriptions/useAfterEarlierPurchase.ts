import {useConditionalEffectOnce} from '@vandro/hooks'
import {useAtomValue} from 'jotai'
import {useState} from 'react'
import type {PaymentType} from '~/entities/payment'
import {purchaseUnderWayAtom} from '~/modules/payment'

/**
 * A purchase reloads only the screen that began it. One that was opened while the purchase ran has loaded too early,
 * and would sell the same thing again. A purchase of anything else changes nothing on it.
 */
export function useAfterEarlierPurchase(paymentType: PaymentType, reload: () => void) {
  const isUnderWay = useAtomValue(purchaseUnderWayAtom) === paymentType
  const [wasUnderWay] = useState(isUnderWay)
  useConditionalEffectOnce(reload, wasUnderWay && !isUnderWay)
}
