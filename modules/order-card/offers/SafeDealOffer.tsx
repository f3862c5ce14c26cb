/*
 * Loads the offer of one order and shows it through `OrderOfferWidgetBase` once there is something
 * to view. One analytics payload, built from the answer, serves both the event for showing the
 * widget and the one for tapping it.
 */
import {CommonAnalytics} from '@vandro/analytics/features/CommonAnalytics'
import {NEVER_CACHED} from '@vandro/ke-common/loading/queryCache'
import {OWN_LINK_SCHEME} from '@vandro/ke-common/release/appLink'
import {tryOpenLink} from '@vandro/utils-rn'
import {useEffect, useMemo} from 'react'
import {useOrderOfferEditModalQuery} from '~/modules/order-offers'
import {useReloadWithOrder} from '../card/useReloadWithOrder'
import {OrderOfferWidgetBase} from './OrderOfferWidgetBase'

/** The conditions that the specialist has sent to the client of a safe deal. */
export function SafeDealOffer({orderId, prepId}: {orderId: string; prepId: string}) {
  const offer = useOrderOfferEditModalQuery({orderId, prepId, source: 'ORDER'}, NEVER_CACHED)
  useReloadWithOrder(orderId, offer)
  const answer = offer.data?.orderOfferEditModal
  // An answer without an offer, or in a mode other than `VIEW`, counts as nothing sent: no widget
  // and no event.
  const sent = answer?.offer && answer.mode === 'VIEW' ? answer : undefined

  // The effect below depends on this object's identity. Built anew on each render, it would send
  // `Shown` each time; memoised, it does so again only for a new answer or order.
  const widget = useMemo(
    () =>
      sent && {
        widget_name: 'order_offer_widget',
        screen_name: 'order',
        order_id: orderId,
        widget_state: 'view',
        widget_state_extra: JSON.stringify({
          order_offer_id: sent.offer?.id ?? '',
          order_offer_status: sent.statusBlock?.title ?? '',
        }),
      },
    [sent, orderId],
  )
  useEffect(() => {
    if (widget) CommonAnalytics.Shown(widget)
  }, [widget])

  if (!sent || !widget) return null
  return (
    <OrderOfferWidgetBase
      data={{title: sent.title, subtitle: sent.subtitle, detailsBlocks: sent.detailsBlocks ?? []}}
      onInteract={() => {
        CommonAnalytics.Interacted({...widget, interaction_type: 'click'})
        tryOpenLink(`${OWN_LINK_SCHEME}://&sub1=order&sub2=${orderId}&offer_modal_source=ORDER`)
      }}
    />
  )
}
