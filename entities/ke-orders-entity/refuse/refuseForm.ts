/** The server's form that asks why an order is refused, and refuses it. Its `refId` is the order's id. */
export const REFUSE_ORDER_KE_FORM_ID = 'REFUSE_ORDER'
