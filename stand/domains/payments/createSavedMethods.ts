/*
 * Holds the saved cards and fast-payment accounts in memory, keyed by account id.
 * `createSavedMethods` closes over one record of entries and one id counter, which the functions
 * it returns share. Lookups, additions and removals go through `of`, which hands out the live
 * entry and not a copy, so a push or a splice shows in the next lookup.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'

export interface SavedCard {
  cardId: number
  cardType: 'VISA' | 'MasterCard' | 'MIR'
  /** The number as it is shown. */
  bankCard: string
  cardExpiryDt: string
  bankName?: string
  isExpired?: boolean
}

/** An autopayment of the fast bank payments. */
export interface SavedSbp {
  savedPaymentId: number
  displayName: string
  bic: string
}

interface SavedMethods {
  cards: SavedCard[]
  sbp: SavedSbp[]
}

const SAMPLES: Record<string, SavedMethods> = {
  [SAMPLE_ACCOUNTS.marina.id]: {
    cards: [
      {cardId: 501, cardType: 'VISA', bankCard: '*4242', cardExpiryDt: '09/31'},
      {
        cardId: 502,
        cardType: 'MIR',
        bankCard: '*7719',
        cardExpiryDt: '03/24',
        bankName: 'Речной банк',
        isExpired: true,
      },
    ],
    sbp: [{savedPaymentId: 601, displayName: 'Северный банк', bic: '044525999'}],
  },
  [SAMPLE_ACCOUNTS.andrey.id]: {
    cards: [
      {
        cardId: 503,
        cardType: 'MasterCard',
        bankCard: '*0815',
        cardExpiryDt: '11/29',
        bankName: 'Речной банк',
      },
      {
        cardId: 504,
        cardType: 'MIR',
        bankCard: '*3306',
        cardExpiryDt: '04/33',
        bankName: 'Северный банк',
      },
    ],
    sbp: [],
  },
}

/** The cards and bank accounts that the marketplace keeps for each specialist. */
export function createSavedMethods() {
  // A deep copy, because the functions below push to and splice these arrays: changes made through
  // one store must not reach SAMPLES or the next store.
  const saved = structuredClone(SAMPLES)
  // Cards and autopayments draw on the same counter, which starts above the sample ids. The first
  // card added gets 701 and is shown as "*2701".
  let lastId = 700

  function of(accountId: string) {
    // The empty entry is stored and not just returned, or a push to it would be lost.
    saved[accountId] ??= {cards: [], sbp: []}
    return saved[accountId]
  }

  function remove<Method>(methods: Method[], isIt: (method: Method) => boolean) {
    const index = methods.findIndex(isIt)
    // A miss gives -1, and `splice(-1, 1)` would delete the last method instead of none.
    if (index >= 0) methods.splice(index, 1)
    return index >= 0
  }

  return {
    of,

    addCard(accountId: string) {
      const cardId = ++lastId
      of(accountId).cards.push({
        cardId,
        cardType: 'MIR',
        bankCard: `*2${cardId}`,
        cardExpiryDt: '12/32',
        bankName: 'Учебный банк',
      })
    },

    addSbp(accountId: string) {
      of(accountId).sbp.push({savedPaymentId: ++lastId, displayName: 'Учебный банк', bic: '044525998'})
    },

    /** Both tell whether there was such a method. */
    removeCard: (accountId: string, id: number) => remove(of(accountId).cards, ({cardId}) => cardId === id),
    removeSbp: (accountId: string, id: number) =>
      remove(of(accountId).sbp, ({savedPaymentId}) => savedPaymentId === id),
  }
}
