import {createAttempts} from '@vandro/ke-common/account/accountState'
import {DomainEnum, LogTags, logger} from '@vandro/ke-logger'
import {atom, getDefaultStore} from 'jotai'
import {orderApi, type PriceHint} from '~/entities/order'
import type {TemplateId} from '../templates/mobileMethods'
import type {Edits, Price} from './bidDraft'

export type BidFormState = ReturnType<typeof createBidFormState>

/** Without the cost that the form has shown: that may have changed. */
export interface Entered extends Edits {
  templateId?: TemplateId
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
  const hintAtom = atom<{answer?: PriceHint; isLoading: boolean}>({isLoading: false})
  const hintLoads = createAttempts()
  const appliedTemplateIdAtom = atom<TemplateId>()
  const editsAtom = atom(
    (get): Edits => ({
      comment: get(commentAtom),
      price: get(priceAtom),
      sendsContacts: get(sendsContactsAtom),
      isPromoted: get(isPromotedAtom),
    }),
  )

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
    appliedTemplateIdAtom,
    editsAtom,
    entered: (): Entered => ({...store.get(editsAtom), templateId: store.get(appliedTemplateIdAtom)}),
    enter({comment, price, sendsContacts, isPromoted, templateId}: Entered) {
      store.set(commentAtom, comment)
      store.set(priceAtom, price)
      store.set(sendsContactsAtom, sendsContacts)
      store.set(isPromotedAtom, isPromoted)
      store.set(appliedTemplateIdAtom, templateId)
    },

    /** Asks what the bid will cost at this price. Only the newest request writes. */
    async calcPossiblePrice(nk_stoim: number | null, nk_edizm = 0) {
      const load = hintLoads.begin()
      store.set(hintAtom, hint => ({...hint, isLoading: true}))
      let answer: PriceHint | undefined
      try {
        answer = await orderApi.getPossiblePrice({order_id, nk_stoim, nk_edizm})
      } catch (error) {
        logger.error(
          {msgData: {error}, tags: [DomainEnum.KE_ORDER_BID]},
          `${LogTags.BidForm} Failed to calculate possible order price.`,
        )
      }
      if (load.isCurrent()) store.set(hintAtom, {answer, isLoading: false})
    },
  }
}
