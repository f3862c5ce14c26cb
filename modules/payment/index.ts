export {
  PaymentForm,
  type PaymentFormExtra,
  type PaymentFormHandle,
  type PaymentFormProps,
} from './panel/PaymentForm'
export {PAYMENT_METHODS_FORM_BORDER_RADIUS, stylesheet} from './panel/PaymentSection'
export {type ConfirmationProps, PayForm} from './payForm/PayForm'
export {
  buyFromBalance,
  isPurchaseUnderWayAtom,
  lastPurchaseTimesAtom,
  purchase,
  purchaseUnderWayAtom,
} from './payForm/purchase'
export {
  GO_TO_ORDERS_LABEL,
  ResultSheet,
  type SubscriptionBuyResult,
  SuccessMessage,
  showResultToast,
} from './payForm/resultSheets'
