/*
 * Translates between the payment methods on offer and the form in which the server keeps the
 * choice for renewals. renewalOf is the one place that maps a method to that form, and finding the
 * current method runs each candidate through it, so saving and matching can't drift apart. The
 * rest tells methods apart, sorts them by what must happen before they can pay, and names them.
 */
import type {
  ComfortActiveScreen,
  KePrepComfortSubscriptionPaymentTypeEnum,
} from '~/entities/ke-profile-entity'
import {type PaymentMethodRecord, PaymentMethodTypes} from '~/entities/payment'

/** How the server remembers what pays the renewals. */
export type Renewal = Pick<ComfortActiveScreen, 'paymentType' | 'paymentId'>

export interface RenewalToSave {
  paymentType: KePrepComfortSubscriptionPaymentTypeEnum
  paymentId?: string
}

const {FROM_BALANCE, SAVED_CARD, SBP, NEW_CARD_CAN_SAVE, SBP_CAN_SAVE} = PaymentMethodTypes

/** Nothing for a method that can't pay renewals as it is, such as a card without its id. */
export function renewalOf({type, cardId, savedPaymentId}: PaymentMethodRecord): RenewalToSave | undefined {
  if (type === FROM_BALANCE) return {paymentType: 'BALANCE'}
  // Ids are turned into strings, as the server keeps them: cardId 7 becomes '7'.
  if (type === SAVED_CARD && cardId) return {paymentType: 'BANK_CARD', paymentId: String(cardId)}
  if (type === SBP && savedPaymentId) return {paymentType: 'SBP', paymentId: String(savedPaymentId)}
}

/**
 * For {paymentType: 'SBP', paymentId: '7'} a card with the id 7 is passed over, as it maps to
 * BANK_CARD, and the account with savedPaymentId 7 is taken. For the balance paymentId is ignored,
 * because renewalOf gives none.
 */
export const findCurrentMethod = (methods: PaymentMethodRecord[], {paymentType, paymentId}: Renewal) =>
  methods.find(method => {
    const renewal = renewalOf(method)
    return (
      !!renewal &&
      renewal.paymentType === paymentType &&
      (paymentType === 'BALANCE' || renewal.paymentId === paymentId)
    )
  })

/**
 * The balance needs no id, and a renewal without a paymentType doesn't count as missing one.
 */
export const isChoiceMissing = ({paymentType, paymentId}: Renewal) =>
  (paymentType === 'BANK_CARD' || paymentType === 'SBP') && !paymentId

export const isSavedMethod = ({type}: PaymentMethodRecord) => type === SAVED_CARD || type === SBP

export const needsBinding = ({type}: PaymentMethodRecord) =>
  type === NEW_CARD_CAN_SAVE || type === SBP_CAN_SAVE

/** Two saved cards may bear one name. */
export function comparePaymentMethods(method: PaymentMethodRecord, other?: PaymentMethodRecord) {
  // Also the answer when there is no other method.
  if (method.type !== other?.type) return false
  if (method.type === SAVED_CARD) return method.cardId === other.cardId
  if (method.type === SBP) return method.savedPaymentId === other.savedPaymentId
  return method.displayName === other.displayName
}

/**
 * Whatever is neither a saved card nor SBP is labelled as the balance. That holds for what
 * findCurrentMethod returns, as renewalOf gives nothing for further types.
 */
export function getMethodLabel({type, cardTyp, displayName}: PaymentMethodRecord) {
  if (type === SAVED_CARD) return [cardTyp, displayName].filter(Boolean).join(' • ')
  return type === SBP ? `СБП • ${displayName}` : 'Баланс'
}
