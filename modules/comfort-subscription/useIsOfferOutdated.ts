import {useAtomValue} from 'jotai'
import {usePrepComfortSubscriptionData} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {lastPurchaseTimesAtom} from '~/modules/payment'

/** Until the subscription has been loaded anew after a purchase of it, nothing that it offers may be paid. */
export const useIsOfferOutdated = () =>
  usePrepComfortSubscriptionData().loadedAt <
  (useAtomValue(lastPurchaseTimesAtom)[PaymentType.ZELKO_COMFORT_SUBSCRIPTION] ?? 0)
