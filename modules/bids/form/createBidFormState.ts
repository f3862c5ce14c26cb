import {createAttempts, lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import {type BidType, orderApi, type PriceHint, type PriceHintRequest} from '~/entities/order'
import type {TemplateId} from '../templates/mobileMethods'
import type {Edits, Price} from './bidDraft'

export type BidFormState = ReturnType<typeof createBidFormState>

const unconfirmedFormsAtom = lazyAccountAtom(() => new Map<string, BidFormState>())

/**
 * A submitted form is kept until its bid is placed. The return from a bank's page closes the form even where nothing
 * was paid, and the next form of that order goes on with what was typed.
 */
export function unconfirmedForm(orderId: string, bidType: BidType) {
  const forms = getDefaultStore().get(unconfirmedFormsAtom)
  const key = `${orderId} ${bidType}`
  return {
    get: () => forms.get(key),
    keep: (state: BidFormState) => void forms.set(key, state),
    forget: () => void forms.delete(key),
  }
}

/**
 * What the specialist has entered into one bid form. It outlives the placeholders of a reload, and each element reads
 * only its own atoms, so that a typed letter redraws its field.
 */
export function createBidFormState(order_id: number) {
  const store = getDefaultStore()
  const commentAtom = atom<string>()
  const priceAtom = atom<Partial<Price>>({})
  const sendsContactsAtom = atom<boolean>()
  const isPromotedAtom = atom(false)
  const hintAtom = atom<{answer?: PriceHint; isLoading: boolean; asked?: PriceHintRequest}>({
    isLoading: false,
  })
  const hintLoads = createAttempts()

  return {
    commentAtom,
    priceAtom,
    sendsContactsAtom,
    isPromotedAtom,
    hintAtom,
    // Both are set by a refused submit and cleared by the next edit of the field. Another press before that doesn't
    // shake it again.
    hasCommentErrorAtom: atom(false),
    /** The server's text for it. It is not shown, but a price without one isn't marked either. */
    priceErrorAtom: atom<string>(),
    appliedTemplateIdAtom: atom<TemplateId>(),
    editsAtom: atom(
      (get): Edits => ({
        comment: get(commentAtom),
        price: get(priceAtom),
        sendsContacts: get(sendsContactsAtom),
        isPromoted: get(isPromotedAtom),
      }),
    ),

    /** Asks what the bid will cost at this price, and gives nothing when that fails. Only the newest request writes. */
    async calcPossiblePrice(nk_stoim: number | null, nk_edizm = 0) {
      const load = hintLoads.begin()
      const asked = {order_id, nk_stoim, nk_edizm}
      store.set(hintAtom, hint => ({...hint, isLoading: true}))
      let answer: PriceHint | undefined
      try {
        answer = await orderApi.getPossiblePrice(asked)
      } catch (error) {
        logger.error(
          {msgData: {error}, tags: [DomainEnum.KE_ORDER_BID]},
          `${LogTags.BidForm} Failed to calculate possible order price.`,
        )
      }
      if (load.isCurrent()) store.set(hintAtom, {answer, isLoading: false, asked})
      return answer
    },
  }
}
