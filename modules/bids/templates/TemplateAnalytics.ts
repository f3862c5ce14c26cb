import {event, eventTable} from '@vandro/analytics/events/eventTable'
import {PageSource} from '~/entities/ke-orders-entity'

type OrderParams = {order_id: string | undefined}
type TemplateParams = OrderParams & {template_name: string}

export const TemplateAnalytics = eventTable(
  {
    TemplateNew: event<OrderParams>(),
    TemplateNewAdd: event<TemplateParams>(),
    TemplateSave: event<TemplateParams>(),
    TemplateDelete: event<TemplateParams>(),
    TemplateEdit: event<TemplateParams>(),
  },
  // The reports count every template under the board, whatever screen has led to it.
  {complete: params => ({from_page: PageSource.BOARD, ...params})},
)
