import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom, getDefaultStore} from 'jotai'
import {reloadOffers} from './offerReloads'
import {PaymentMethodTypes, PaymentType} from './paymentCodes'
import type {PaymentMethodRecord} from './paymentRecords'

/** By what is paid for. Panels come and go, also while a payment is under way; the choice stays until another is made. */
const chosenMethodsAtom = accountAtom<Record<string, PaymentMethodRecord | undefined>>({})

/** A top-up is the same thing wherever it is begun. */
const nameOf = (type: PaymentType, orderId = '') =>
  type === PaymentType.BALANCE ? PaymentType[type] : `${PaymentType[type]} ${orderId}`

/** Nothing, as long as the specialist has chosen nothing. */
export const chosenMethodAtom = (type: PaymentType, orderId?: string) =>
  atom(get => get(chosenMethodsAtom)[nameOf(type, orderId)])

export const chooseMethod = (method: PaymentMethodRecord | undefined, type: PaymentType, orderId?: string) =>
  getDefaultStore().set(chosenMethodsAtom, chosen => ({...chosen, [nameOf(type, orderId)]: method}))

/** A new fast bank payment doesn't pay for a bid: it tops up the balance, and the bid is paid from there. */
export const goesThroughTopUp = (method: PaymentMethodRecord | undefined, type: PaymentType) =>
  type === PaymentType.OTCLICK && method?.type === PaymentMethodTypes.SBP_CAN_SAVE

/** A top-up for this order has arrived. What was to bring the money has done so, and the choice is open again. */
export function noteTopUp(orderId: string | undefined) {
  const chosen = getDefaultStore().get(chosenMethodAtom(PaymentType.OTCLICK, orderId))
  if (goesThroughTopUp(chosen, PaymentType.OTCLICK)) chooseMethod(undefined, PaymentType.OTCLICK, orderId)
  reloadOffers()
}
