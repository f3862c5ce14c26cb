/*
 * Turns route parameters of the chat into open windows. One parameter carries the props of
 * OfferModal and shows it for as long as it is set; the other two are signals that open a window
 * by its portal name. Each is set back to undefined afterwards, so that a later link can set it
 * again and be noticed.
 */
import {openPortal, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useCallback, useEffect} from 'react'
import {OfferModal} from '~/modules/order-offers'
import {
  ZELKO_STANDARD_PRICE_TABLE_MODAL,
  ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL,
  ZelkoStandardOrderOfferEditModal,
  ZelkoStandardPriceTableModal,
} from '~/modules/zelko-standard'

/** The windows that a link opens over the chat by setting a parameter of its route. */
export function OfferWindows({orderId}: {orderId: string}) {
  const navigation = useRkeNavigation()
  const {offerModalParams, openZelkoStandardOrderOffer, openZelkoStandardPriceTableModal} =
    useRkeRoute<'chat'>().params

  // The parameter is cleared right after opening; the effect then runs again with undefined and
  // stops at the check.
  useEffect(() => {
    if (!openZelkoStandardPriceTableModal) return
    openPortal(ZELKO_STANDARD_PRICE_TABLE_MODAL)
    navigation.setParams({openZelkoStandardPriceTableModal: undefined})
  }, [navigation, openZelkoStandardPriceTableModal])

  useEffect(() => {
    if (openZelkoStandardOrderOffer) openPortal(ZELKO_STANDART_ORDER_OFFER_EDIT_MODAL)
  }, [openZelkoStandardOrderOffer])
  // Unlike the price table's signal, this one is kept until the window closes.
  const forgetOrderOffer = useCallback(
    () => navigation.setParams({openZelkoStandardOrderOffer: undefined}),
    [navigation],
  )

  return (
    <>
      {offerModalParams && (
        <OfferModal
          visible
          {...offerModalParams}
          onClose={() => navigation.setParams({offerModalParams: undefined})}
        />
      )}
      <ZelkoStandardOrderOfferEditModal orderId={orderId} onCloseModal={forgetOrderOffer} />
      <ZelkoStandardPriceTableModal orderId={orderId} />
    </>
  )
}
