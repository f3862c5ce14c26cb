/*
 * Names a saved method and removes it, through one call for cards and another for autopayments.
 * The outcome reaches the user as a toast, and the caller gets no result: the promise is fulfilled
 * after a failure as well.
 */
import {DomainEnum, logger} from '@vandro/ke-logger'
import {isEndOfSession} from '@vandro/network/session/watchSession'
import compact from 'lodash/compact'
import {BalanceService} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'
import type {SavedBankCardFragment, SavedSBPFragment} from './savedMethods.generated'

export type SavedMethod = SavedBankCardFragment | SavedSBPFragment

/**
 * An empty bank name gives way to the card's type just as a missing one does, and with neither the
 * number stands alone.
 */
export const methodName = (method: SavedMethod) =>
  compact(
    method.__typename === 'SavedSBP'
      ? ['СБП', method.displayName]
      : [method.bankName || method.cardType, method.bankCard],
  ).join(' • ')

/** Tells the specialist how it went. */
export async function removeMethod(method: SavedMethod) {
  const isSbp = method.__typename === 'SavedSBP'
  try {
    if (isSbp) await revoke(method)
    else await BalanceService.deleteCard(method.cardId)
    showToast(`Удалили ${isSbp ? 'автоплатёж' : 'карту'} ${methodName(method)}`, {design: 'success'})
  } catch (error) {
    // The end of the session is no failure of the removal, so it is neither logged nor shown.
    if (isEndOfSession(error)) return
    logger.error(
      {msgData: {error}, tags: [DomainEnum.KE_BALANCE]},
      'Ошибка удаления сохранённого способа оплаты',
    )
    showToast('Что-то пошло не так, повторите попытку', {design: 'danger'})
  }
}

async function revoke({savedPaymentId}: SavedSBPFragment) {
  const answer = await BalanceService.deleteSavedSBP(Number(savedPaymentId))
  // An answer may come without an error and still not confirm the removal. Throwing here sends it
  // down the same path as a failed request.
  if (!answer?.revokeSavedSBPPayment) throw new Error('Delete saved sbp error')
}
