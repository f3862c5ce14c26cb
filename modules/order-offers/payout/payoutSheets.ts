import {chooseErrorLogLevel, DomainEnum} from '@vandro/ke-logger'
import {showToast} from '~/shared/ui/uikit'
import {escrowAmountOf} from '../history/escrowReports'
import type {OrderOffers} from '../history/useOffersHistory'
import {OrderOffersAnalytics} from '../OrderOffersAnalytics'

export const WITHDRAWAL_METHOD_MODAL_ROUTE = 'WithdrawalMethodModal'
export const WITHDRAWAL_SBP_SELECT_MODAL_ROUTE = 'WithdrawalSbpSelectModal'

/** The two events of a payout sheet; each takes the name of the method. */
export function payoutReports(
  held: OrderOffers | null | undefined,
  widget_name: string,
  payment_available_methods: string[] = [],
) {
  const sheet = {payment_type: 'withdrawal', widget_name, payment_available_methods} as const
  return {
    select: (payment_method: string) =>
      OrderOffersAnalytics.PaymentMethodSelect({
        ...sheet,
        payment_method,
        price: escrowAmountOf(held) ?? 0,
        currency: 'руб.',
      }),
    save: (payment_method: string) => OrderOffersAnalytics.PaymentMethodSave({...sheet, payment_method}),
  }
}

export const logPayoutFailure = (error: unknown) =>
  chooseErrorLogLevel({error, tags: [DomainEnum.KE_BALANCE]}, 'A request about a payout method has failed')

export const showPayoutFailure = (message?: string | null) =>
  showToast(message || 'Что-то пошло не так, повторите позже', {design: 'danger'})

/** The subject of the payout method's saves, see `savesOf`. */
export const PAYOUT = 'payout'

type Answer = {success?: boolean | null; message?: string | null} | null | undefined

/** Whether the server has taken the method. If not, the specialist is told: their money still goes to the old one. */
export function isSaved(answer: Answer) {
  if (answer?.success) return true
  showPayoutFailure(answer?.message)
  return false
}
