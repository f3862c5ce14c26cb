import {event, eventTable} from '@vandro/analytics/events/eventTable'

/** Of these, the app reports only that the sheet was opened. */
export const ModalAnalytics = eventTable({
  buttonClick: event('ModalButtonClick'),
  registerPaymentModalOpen: event<{modal_name: string; current_page: string; order_id?: string}>(
    'PaymentOpen',
  ),
  buttonClose: event('ModalClose'),
  submitError: event('ModalSubmitError'),
})
