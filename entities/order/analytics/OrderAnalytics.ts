import type {EventParams} from '@vandro/analytics/events/AnalyticsEvent'
import {event, eventTable} from '@vandro/analytics/events/eventTable'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {OrderNavigationSourceTracker} from './OrderNavigationSourceTracker'

type OrderEventParams = EventParams & {order_id: string | number | undefined}

const orderEvent = event<OrderEventParams>

/** What is known of the way to the order wins over the sender's own fields. */
function addNavigationSource(data: EventParams, name: string) {
  const orderId = data.order_id
  if (!orderId) {
    // What the specialist has written stays out of the log.
    const {zayavka_text: _comment, order_important_info_comment: _answer, ...logged} = data
    logger.error(
      {tags: [DomainEnum.KE_ORDER], msgData: {orderId, event: name, data: logged}},
      `${LogTags.Order} Order id is nullable when attempting to send an analytics event.`,
    )
  }
  return {...data, ...OrderNavigationSourceTracker.getNavigationSource(String(orderId ?? ''))}
}

const orderEvents = eventTable(
  {
    OrderOpen: orderEvent(),
    OrderOverlayClick: orderEvent(),
    ClientCardOpen: orderEvent(),
    OrderZayavkaSent: orderEvent(),
    OrderZayavkaScreenOpen: orderEvent(),
    OrderZayavkaScreenBack: orderEvent(),
    OrderZayavkaScreenTemplateChoose: orderEvent(),
    OrderZayavkaScreenTemplateEdit: orderEvent(),
    OrderZayavkaScreenTemplateNew: orderEvent(),
    OrderRoute: orderEvent(),
    OrderMapClick: orderEvent(),
    OrderShowTariffsButton: orderEvent(),
    OrderMoreTariffsButton: orderEvent(),
    OrderTariffSelected: orderEvent(),
    OrderPhotoClick: orderEvent(),
    OrderMoreButtonClick: orderEvent(),
    OrderAttachedFileDownload: orderEvent(),
    OrderAttachedFileDownloadError: orderEvent(),
    OrderNoImportantInfo: orderEvent(),
    OrderNoImportantInfoConfirm: orderEvent(),
    OrderNoImportantInfoCancel: orderEvent(),
    OrderMoreButtonClosed: orderEvent('OrderMoreButtonClose'),

    // Nothing sends these.
    OrderZayavkaClick: orderEvent(),
    OrderReportScreenOpen: orderEvent(),
    OrderReportSent: orderEvent(),
    OrderReportChatSupport: orderEvent(),
  },
  {complete: addNavigationSource},
)

/**
 * Of an order that another order's card suggests. The sender's `from_page` names that place, so the way on which the
 * order's own card was once reached must not replace it.
 */
const crossSellEvents = eventTable({
  OrderCrossSellClick: orderEvent('BoardOrderClick'),
  OrderCrossSellView: orderEvent('BoardOrderView'),
})

export const OrderAnalytics = {...orderEvents, ...crossSellEvents}
