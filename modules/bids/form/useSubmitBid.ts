/*
 * Turns the filled form into a bid and sends it. A press goes through checkedDraft, which either
 * marks the field at fault or returns the draft; the bid built from it is dispatched by perContact
 * or ordinary, depending on the bid type. Their success callbacks first mark the bid as sent, then
 * report it and, where due, open the chat. The kept copy of the form is noted as submitted before
 * the sending and forgotten only on success.
 */
import {usePersistCallback, useWriteOnce} from '@vandro/hooks'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {type FromHere, NAVIGATION, type ParamsOf} from '@vandro/rke-navigation'
import {getDefaultStore} from 'jotai'
import {useRef, useState} from 'react'
import {
  type BidData,
  type BidRequestParams,
  getStavkaElement,
  isBidTypePpkLike,
  isBidTypeUtochn,
  runEach,
  sendBid,
  sendBidPpk,
  sendBidWithPayment,
} from '~/entities/order'
import {type PaymentMethodRecord, PaymentMethodTypes} from '~/entities/payment'
import {setUsedOrderBidTemplate} from '../templates/templateThunks'
import type {BidForm} from './BidForm'
import {type BidDraft, bidFieldsOf, draftOf, faultOf, otherModeCleared} from './bidDraft'
import {reportBidSent, reportContactBidSent} from './bidFormAnalytics'
import {unfinishedForm} from './unfinishedForm'

/**
 * A press without a method has a meaning: an ordinary bid then goes from the balance, and a
 * contact bid falls back on the card and the type in the options.
 */
export type SubmitBid = (method?: PaymentMethodRecord, requestParams?: BidRequestParams) => void

interface Options
  extends Pick<ParamsOf<'bidOrderScreen'>, 'cardId' | 'paymentMethodType' | 'actionCallbacks'> {
  isFromChat: boolean
  isLoading: boolean
}

/** Checks the form and sends its bid, once however often it is pressed. */
export function useSubmitBid(
  form: BidForm,
  {cardId, paymentMethodType, actionCallbacks, isFromChat, isLoading}: Options,
) {
  const dispatch = useAppDispatch()
  const {orderId, order, bidType, bidSlide, state} = form
  const wasSubmitted = useRef(false)
  // The form is still on screen while it slides away, and must take no second bid.
  const [isSent, setIsSent] = useState(false)
  // The success callbacks run after the answer, so they ask for the form as it is then, not as it
  // was at the press.
  const latestForm = usePersistCallback(() => form)

  // Forgetting also takes the submitted note away. With wasSubmitted still true, useUnfinishedBid
  // then reads nothing, so a placed bid isn't kept as half-written.
  function markSent() {
    setIsSent(true)
    unfinishedForm(orderId, bidType).forget()
  }

  function goToChat(fromForm: FromHere, needOpenModalInChat?: boolean) {
    const extras = isFromChat ? {} : {needOpenModalInChat, isOrderOffer: latestForm().order?.is_safe_deal}
    fromForm.goTo(NAVIGATION.Chat, {fromOrder: true, orderId: Number(orderId), ...extras})
  }

  function perContact(bid: BidData, draft: BidDraft, method?: PaymentMethodRecord) {
    // A given method decides alone. With cardId 5 in the options, no method sends '5', but a
    // method without a card sends '0'.
    const card = method ? method.cardId : cardId
    // Goes into the report only; the bid itself carries nothing but the card.
    const methodType = method?.type || paymentMethodType || PaymentMethodTypes.FROM_BALANCE
    return sendBidPpk({...bid, bank_card_id: String(card || 0)}, fromForm => {
      markSent()
      runEach([() => reportContactBidSent(latestForm(), draft, methodType), () => goToChat(fromForm)])
    })
  }

  function ordinary(bid: BidData, draft: BidDraft, method?: PaymentMethodRecord) {
    // Has to stay a const: through it TypeScript knows that method is set once the balance case
    // has returned.
    const isFromBalance = !method || method.type === PaymentMethodTypes.FROM_BALANCE
    function onSent(fromForm: FromHere, showBidCounter?: boolean) {
      markSent()
      runEach([
        () => isFromBalance && actionCallbacks?.onBidSuccess?.(),
        () => reportBidSent(latestForm(), draft, method?.type, bid.requestParams),
        () => latestForm().order?.is_lidgen && goToChat(fromForm, showBidCounter),
      ])
    }
    if (isFromBalance) return sendBid(bid, onSent)
    // Its chat lies beneath the form already. The reports leave these bids out.
    if (isFromChat) return sendBidWithPayment(method, bid, markSent)
    const {fromPage, boardType} = form.analyticsExtraData ?? {}
    return sendBidWithPayment(method, bid, onSent, {
      fromPage: fromPage || undefined,
      boardType: boardType || undefined,
    })
  }

  const [submit] = useWriteOnce(async (...[method, requestParams]: Parameters<SubmitBid>) => {
    // Comes before the check of the draft, so a press at the wrong time marks no field and scrolls
    // nowhere.
    if (isLoading || isSent) return
    const draft = checkedDraft(form)
    if (!draft) return

    const bid = {
      order_id: Number(orderId) || 0,
      is_lidgen: Boolean(order?.is_lidgen),
      price_hsh: bidSlide?.price_hsh,
      ...bidFieldsOf(draft),
      requestParams,
    }
    // Noted before the sending starts: if it were done afterwards, it would bring back the note
    // that markSent has just removed.
    wasSubmitted.current = true
    unfinishedForm(orderId, bidType).noteSubmitted()
    // Started here but awaited last, so the template is reported as used without waiting for the
    // outcome, and submit stays pending until the sending is over.
    const sending = dispatch((isBidTypePpkLike(bidType) ? perContact : ordinary)(bid, draft, method))
    const templateId = getDefaultStore().get(state.appliedTemplateIdAtom)
    if (templateId) void dispatch(setUsedOrderBidTemplate(templateId))
    await sending
  })

  return {submit, isSent, wasSubmitted}
}

/** The draft if it may be sent; otherwise the field at fault shows that. */
function checkedDraft({state, bidSlide, bidType, maxBidTextLength, scroll}: BidForm) {
  // This is the store that useAtom uses where no jotai Provider stands above. Under a Provider,
  // the fields would not see the errors set here.
  const store = getDefaultStore()
  const draft = draftOf(bidSlide, store.get(state.editsAtom), isBidTypeUtochn(bidType))
  // One fault is shown at a time. Returning undefined stops submit before anything is noted as
  // submitted.
  switch (faultOf(draft, bidSlide, maxBidTextLength)) {
    case 'comment':
      scroll.toComment()
      store.set(state.hasCommentErrorAtom, true)
      return undefined
    case 'price':
      scroll.toTop()
      store.set(state.priceErrorAtom, getStavkaElement(bidSlide?.elements)?.required_message)
      return undefined
    default:
      // The form may be kept for another try, and then holds what this one sends.
      store.set(state.priceAtom, price => ({...price, ...otherModeCleared(draft)}))
      store.set(state.priceErrorAtom, undefined)
      return draft
  }
}
