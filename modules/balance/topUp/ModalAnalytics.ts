import {event, eventTable} from '@vandro/analytics/events/eventTable'

export const ModalAnalytics = eventTable({
  buttonClick: event('ModalButtonClick'),
  registerPaymentModalOpen: event<{modal_name: string; current_page: string; order_id?: string}>(
    'PaymentOpen',
  ),
  buttonClose: event('ModalClose'),
  submitError: event('ModalSubmitError'),
})
