import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {useGoBackIfCurrent} from '@vandro/rke-navigation'
import {useEffect, useEffectEvent, useReducer, useRef, useState} from 'react'
import {type PaymentType, useOfferReload} from '~/entities/payment'
import {useAfterEarlierPurchase} from './useAfterEarlierPurchase'

/**
 * Loads what a screen sells, at first and whenever `reload` is called. Only the newest answer counts.
 * A failed first load offers a retry or the way back; after a failed later one the screen stays as it is.
 */
export function useScreenLoad<Answer>(
  paymentType: PaymentType,
  request: () => Promise<Answer>,
  onAnswer: (answer: Answer) => void,
) {
  const dispatch = useAppDispatch()
  const leave = useGoBackIfCurrent()
  const [loadNumber, reload] = useReducer((number: number) => number + 1, 0)
  const [endedNumber, setEndedNumber] = useState<number>()
  const hasAnswer = useRef(false)
  useAfterEarlierPurchase(paymentType, reload)
  useOfferReload(reload)

  const load = useEffectEvent(async (isNewest: () => boolean) => {
    try {
      const answer = await request()
      if (!isNewest()) return
      hasAnswer.current = true
      onAnswer(answer)
    } catch (error) {
      chooseErrorLogLevel(
        {error, tags: [DomainEnum.KE_PROFILE]},
        `${LogTags.Profile} Failed to load a subscription's screen`,
      )
      if (isNewest() && !hasAnswer.current)
        dispatch(showRetryAlert({error, onPressRetry: () => reload(), onPressCancel: leave}))
    }
    if (isNewest()) setEndedNumber(loadNumber)
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new number asks for a new load.
  useEffect(() => {
    let isNewest = true
    void load(() => isNewest)
    return () => {
      isNewest = false
    }
  }, [loadNumber])

  return {reload, isLoading: endedNumber !== loadNumber}
}
