/*
 * Holds the subscription state of every account in memory, starting from a few sample accounts in
 * different situations. Other code gets a state through `of` and changes that same object, so
 * there is no separate saving step. The discount on bids is worked out from the state at the
 * moment of asking.
 */
import type {KePrepComfortSubscriptionPaymentTypeEnum} from '@vandro/network/schema.generated'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {DAY} from '../../dates'
import {
  BASIC_MONTH,
  BID_DISCOUNTS,
  GRID_WITH_STANDARD,
  STANDARD_MONTH,
  USUAL_GRID,
  type Variant,
} from './tariffs'

export interface Subscription {
  variant: Variant
  /**
   * Milliseconds since the epoch, compared with `Date.now()`.
   */
  paidUntil: number
  renews: boolean
  promotes: boolean
  paymentType: KePrepComfortSubscriptionPaymentTypeEnum
  /**
   * Left out when renewals are paid from the balance.
   */
  paymentId?: string
}

export interface ComfortState {
  /** What this account is offered; nothing at all when it is empty. */
  grid: Variant[]
  subscription?: Subscription
}

/**
 * Any period other than 'month' counts as a year of 365 days.
 */
export const lengthOf = ({periodCode}: Variant) => (periodCode === 'month' ? 30 : 365) * DAY

export const newSubscription = (variant: Variant): Subscription => ({
  variant,
  paidUntil: Date.now() + lengthOf(variant),
  renews: true,
  promotes: true,
  paymentType: 'BALANCE',
})

const {andrey, polina, maxim, irina, vera} = SAMPLE_ACCOUNTS

export function createComfortStates() {
  const states = new Map<string, ComfortState>([
    [andrey.id, {grid: [BASIC_MONTH]}],
    [polina.id, {grid: GRID_WITH_STANDARD}],
    // His card has been removed, and the renewal is overdue.
    [
      maxim.id,
      {
        grid: GRID_WITH_STANDARD,
        subscription: {
          ...newSubscription(BASIC_MONTH),
          paidUntil: Date.now() - DAY,
          paymentType: 'BANK_CARD',
        },
      },
    ],
    [
      vera.id,
      {
        grid: GRID_WITH_STANDARD,
        subscription: {...newSubscription(STANDARD_MONTH), paidUntil: Date.now() + 18 * DAY},
      },
    ],
    [irina.id, {grid: []}],
  ])

  function of(accountId: string) {
    // A new account's state is stored at once, so a subscription set on it later is found by the
    // next call.
    const state = states.get(accountId) ?? {grid: USUAL_GRID}
    states.set(accountId, state)
    return state
  }

  return {
    of,
    bidDiscountOf(accountId: string) {
      const {subscription} = of(accountId)
      // A lapsed subscription stays in the state but gives no discount: one paid until yesterday
      // yields 0.
      const isPaid = subscription && subscription.paidUntil > Date.now()
      return isPaid ? BID_DISCOUNTS[subscription.variant.code] : 0
    },
  }
}
