export {
  PaymentForm,
  type PaymentFormExtra,
  type PaymentFormHandle,
  type PaymentFormProps,
} from './panel/PaymentForm'
export {PaymentMethodIcon} from './panel/PaymentMethods'
export {
  PAYMENT_METHODS_FORM_BORDER_RADIUS,
  SUBMIT_PAYMENT_BUTTON_LOCATOR,
  stylesheet,
} from './panel/PaymentSection'
