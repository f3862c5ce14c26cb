/*
 * Fetches the price for a set of specialities and a duration, and fetches it anew when either
 * changes or the payment module's offer reload fires. Each result is stored with the choice it was
 * asked for, and comparing the two tells whether the price is current.
 */
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showRetryAlert} from '@vandro/ke-common/store/showRetryAlert'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import type {PremiumSubscriptionPrice} from '@vandro/network/schema.generated'
import {useEffect, useReducer, useState} from 'react'
import {useOfferReload} from '~/entities/payment'
import {usePremiumSubscriptionPriceQuery} from './premium.generated'

export type PremiumSubscriptionPriceData = PremiumSubscriptionPrice

interface Priced {
  specIds: string[]
  duration: number
  loadNumber: number
  priceData?: PremiumSubscriptionPriceData | null
}

/** The price of a choice. While `isPriceLoading` holds it is still that of the choice before, and must not be paid. */
export function usePremiumPrice(specIds: string[], duration: number) {
  const dispatch = useAppDispatch()
  const [priced, setPriced] = useState<Priced>()
  const [loadNumber, loadAnew] = useReducer((number: number) => number + 1, 0)
  useOfferReload(loadAnew)

  useEffect(() => {
    if (specIds.length === 0) return setPriced(undefined)
    // Cleared by the cleanup, so a late answer for an earlier choice can't overwrite the newer
    // one.
    let isChosen = true

    async function load() {
      try {
        const {me} = await usePremiumSubscriptionPriceQuery.fetcher({specIds, duration})()
        if (isChosen)
          setPriced({specIds, duration, loadNumber, priceData: me?.profile?.premiumSubscriptionPrice})
      } catch (error) {
        chooseErrorLogLevel(
          {error, tags: [DomainEnum.KE_PROFILE]},
          `${LogTags.Profile} Failed to load the price of premium access`,
        )
        if (!isChosen) return
        // A failure is stored as a result without a price, which ends the loading state.
        setPriced({specIds, duration, loadNumber})
        dispatch(showRetryAlert({error, onPressRetry: () => void load()}))
      }
    }

    void load()
    return () => {
      isChosen = false
    }
  }, [specIds, duration, loadNumber, dispatch])

  // The ids are compared by identity, so the caller must pass the same array while the choice
  // stands. A fresh array on each render would start a load each time.
  return {
    priceData: specIds.length > 0 ? priced?.priceData : undefined,
    isPriceLoading:
      priced?.specIds !== specIds || priced.duration !== duration || priced.loadNumber !== loadNumber,
  }
}
