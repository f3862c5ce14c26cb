import {createAttempts, lazyAccountAtom} from '@vandro/ke-common/account/accountState'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import {type BidType, orderApi, type PriceHint, type PriceHintRequest} from '~/entities/order'
import type {TemplateId} from '../templates/mobileMethods'
import type {Edits, Price} from './bidDraft'

export type BidFormState = ReturnType<typeof createBidFormState>

interface Entered extends Edits {
  templateId?: TemplateId
}

const unfinishedFormsAtom = lazyAccountAtom(() => ({
  states: new Map<string, BidFormState>(),
  submitted: new Set<string>(),
}))

/**
 * A form that the specialist hasn't closed himself is kept until its bid is placed, and the next form of that order goes
 * on with what was entered. A push or a link may close it, and so does the return from a bank's page, even where
 * nothing was paid. What was once submitted is kept however it is closed.
 */
export function unfinishedForm(orderId: string, bidType: BidType) {
  const store = getDefaultStore()
  const {states, submitted} = store.get(unfinishedFormsAtom)
  const key = `${orderId} ${bidType}`
  const keep = (state: BidFormState) => void states.set(key, state)
  function forget() {
    states.delete(key)
    submitted.delete(key)
  }
  return {
    /** Without the cost that it has shown: that may have changed. */
    entered(): Entered | undefined {
      const state = states.get(key)
      return state && {...store.get(state.editsAtom), templateId: store.get(state.appliedTemplateIdAtom)}
    },
    keepSubmitted(state: BidFormState) {
      submitted.add(key)
      keep(state)
    },
    leave(state: BidFormState, isByHand: boolean) {
      if (isByHand && !submitted.has(key)) forget()
      else keep(state)
    },
    forget,
  }
}

/**
 * What the specialist has entered into one bid form. It outlives the placeholders of a reload, and each element reads
 * only its own atoms, so that a typed letter redraws its field.
 */
export function createBidFormState(order_id: number, entered?: Entered) {
  const store = getDefaultStore()
  const commentAtom = atom(entered?.comment)
  const priceAtom = atom<Partial<Price>>(entered?.price ?? {})
  const sendsContactsAtom = atom(entered?.sendsContacts)
  const isPromotedAtom = atom(entered?.isPromoted ?? false)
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
    appliedTemplateIdAtom: atom(entered?.templateId),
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
