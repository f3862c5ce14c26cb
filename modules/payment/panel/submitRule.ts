import {
  type PaymentExtra,
  type PaymentMethodRecord,
  PaymentMethodTypes,
  PaymentType,
} from '~/entities/payment'

export type SaveQuestion = 'saveCard' | 'saveSBP'

const ASKS_TO_SAVE_SBP = [
  PaymentType.BALANCE,
  PaymentType.ZELKO_COMFORT_SUBSCRIPTION,
  PaymentType.ZELKO_COMFORT_SUBSCRIPTION_PAYMENT_TYPE,
]

/** What the specialist has to answer before this method is handed on. */
export function questionBefore(
  method: PaymentMethodRecord | undefined,
  paymentType: PaymentType,
  extra: PaymentExtra,
): SaveQuestion | undefined {
  if (method?.type === PaymentMethodTypes.NEW_CARD_CAN_SAVE && !('saveCard' in extra)) return 'saveCard'
  const maySaveSbp =
    method?.type === PaymentMethodTypes.SBP_CAN_SAVE && ASKS_TO_SAVE_SBP.includes(paymentType)
  return maySaveSbp && !('saveSBP' in extra) ? 'saveSBP' : undefined
}
