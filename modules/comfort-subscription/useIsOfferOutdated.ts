import {useAtomValue} from 'jotai'
import {usePrepComfortSubscriptionData} from '~/entities/ke-profile-entity'
import {lastPurchaseTimeAtom} from '~/modules/payment'

/** Until the subscription has been loaded anew after a purchase, nothing that it offers may be paid. */
export const useIsOfferOutdated = () =>
  usePrepComfortSubscriptionData().loadedAt < useAtomValue(lastPurchaseTimeAtom)
