/*
 * Picks the offers, the amount and the payout method out of the loaded history and sends them to
 * analytics. The helpers take null and undefined, so a report needs no check by its caller. Once a
 * card has been linked, the history is loaded again before the reports, so that they name the
 * method selected by then.
 */
import {watchAccount} from '@vandro/ke-common/account/accountState'
import {NBSP, nonNullable} from '@vandro/utils'
import {showToast} from '~/shared/ui/uikit'
import {getBalanceAmountFromText} from '../displayTexts'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'
import {type OrderOffers, reloadOffersHistory} from './useOffersHistory'

type Held = OrderOffers | null | undefined

const ESCROW_PAGE = {current_page: 'balance_escrow', payment_type: 'withdrawal'} as const

/**
 * Empty entries are dropped, and a missing list becomes an empty array that can be mapped at once.
 */
export const offersOf = (held: Held) => held?.balanceHistory?.offersHistory?.offers?.filter(nonNullable) ?? []

export const escrowAmountOf = (held: Held) =>
  getBalanceAmountFromText(held?.balanceHistory?.forWithdrawal?.balanceText)

/**
 * The selected method gives the id, and its title is looked up by that publicId among the methods
 * of the modal. The result is undefined if none is selected or the list lacks it.
 */
function methodTitleOf(held: Held) {
  const selected = held?.balanceHistory?.withdrawalMethodBlock?.selectedMethod
  return selected
    ? held.withdrawalMethodModal?.methods?.find(method => method?.publicId === selected.publicId)?.title
    : undefined
}

/**
 * The title is worked out here only when none is passed; an empty string counts as passed.
 */
export function reportScreenOpen(held: Held, payment_method = methodTitleOf(held)) {
  const offers = offersOf(held)
  OrderOffersAnalytics.BalanceEscrowScreenOpen({
    from_page: 'balance',
    balance_escrow_available: escrowAmountOf(held),
    order_offer_ids: offers.map(offer => offer.offerId),
    order_offer_statuses: offers.map(offer => offer.status?.title),
    payment_type: 'withdrawal',
    payment_method,
  })
}

export function reportMethodClick(held: Held) {
  OrderOffersAnalytics.PaymentMethodClick({
    ...ESCROW_PAGE,
    payment_method: methodTitleOf(held) ?? '',
    price: escrowAmountOf(held),
    currency: 'руб.',
  })
}

/** Tells the specialist and the reports how the page that links a card has ended. */
export async function reportCardLinking(cardStatus: string, prepId: string) {
  if (cardStatus !== 'success') {
    showToast(`Не удалось привязать способ${NBSP}вывода`, {design: 'danger'})
    return OrderOffersAnalytics.PaymentMethodAddResponse({
      ...ESCROW_PAGE,
      payment_method: '',
      status: 'failure',
    })
  }
  showToast(`Вы привязали способ${NBSP}вывода`, {design: 'success'})
  // Taken before the wait, so that a change of account during the reload is noticed and neither
  // report is sent.
  const account = watchAccount()
  const held = await reloadOffersHistory(prepId)
  if (!account.isCurrent()) return
  const payment_method = methodTitleOf(held) ?? ''
  reportScreenOpen(held, payment_method)
  OrderOffersAnalytics.PaymentMethodAddResponse({...ESCROW_PAGE, payment_method, status: 'success'})
}
