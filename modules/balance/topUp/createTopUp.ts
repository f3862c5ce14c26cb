import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {appLink} from '@vandro/ke-common/release/appLink'
import {
  getBalanceModal,
  setBalanceModal,
  setBalanceModalVisible,
  setSuccessPaymentModal,
} from '@vandro/ke-common/store/shutters'
import type {AppThunk} from '@vandro/ke-common/store/types'
import {atom, getDefaultStore} from 'jotai'
import {getBalanceRefillRestrictions} from '~/entities/interface-data'
import {minBalanceUnitAtom} from '~/entities/ke-profile-entity'
import {
  createPayment,
  inHistory,
  lastPayment,
  lookForPayment,
  noteTopUp,
  type PaymentExtra,
  type PaymentMethodRecord,
  TIME_TO_READ_MS,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'
import {switchModal} from '~/shared/ui/uikit-rke/sheets/shutter/switchModal'
import {amountStringToNumber, isAmountValid, sufficientAmount} from './amounts'

/** Common to all forms: a top-up from one of them is looked for before another can leave. */
const SUBJECT = 'balance'

const NOT_KNOWN_TEXT =
  'Пополнение ещё проверяется. Если деньги списались, они появятся на балансе чуть позже.'
const NOT_PAID_TEXT = 'Оплата не поступила. Если вы её не отменяли, деньги придут на баланс чуть позже.'

// Common to all forms: whoever leaves one and opens another must not pay a second time meanwhile.
/** The payment is being created, or its money is waited for. */
const isCheckingPaymentStatusAtom = accountAtom(false)

export type TopUp = ReturnType<typeof createTopUp>

/**
 * The amount of one top-up form, and its payment. It is no component's state, because the payment outlives them: the
 * sheet goes for the bank's page, and a specialist may leave the top-up route before the money comes.
 */
export function createTopUp(isSheet: boolean) {
  const atoms = getDefaultStore()
  const amountAtom = atom('')
  const isInputInvalidAtom = atom(false)

  const setBusy = (isBusy: boolean) => atoms.set(isCheckingPaymentStatusAtom, isBusy)
  const isUnderWay = () => lastPayment(SUBJECT)?.state === 'atBank' || atoms.get(isCheckingPaymentStatusAtom)

  function setAmount(text: string) {
    atoms.set(amountAtom, text)
    atoms.set(isInputInvalidAtom, false)
  }

  /** For who is short of a sum. */
  const setMissing =
    (missing: number): AppThunk =>
    (_dispatch, getState) => {
      const bounds = getBalanceRefillRestrictions(getState())
      setAmount(sufficientAmount(missing, atoms.get(minBalanceUnitAtom), bounds))
    }

  const validate = (): AppThunk<boolean> => (_dispatch, getState) => {
    const isValid = isAmountValid(
      atoms.get(amountAtom),
      atoms.get(minBalanceUnitAtom),
      getBalanceRefillRestrictions(getState()),
    )
    atoms.set(isInputInvalidAtom, false)
    // A turn later, so that each failed attempt shakes the field anew.
    if (!isValid) setTimeout(() => atoms.set(isInputInvalidAtom, true), 0)
    return isValid
  }

  const showSheet =
    (isVisible: boolean): AppThunk =>
    (dispatch, getState) => {
      const sheet = getBalanceModal(getState())
      if (isSheet && !!sheet.isVisible !== isVisible)
        dispatch(setBalanceModalVisible(isVisible, sheet.orderId))
    }

  /** What its opener asked for is kept only for a payment that is under way. */
  const closeSheet = (): AppThunk => dispatch => {
    dispatch(isUnderWay() ? showSheet(false) : setBalanceModal({isVisible: false}))
  }

  const settle = (): AppThunk => (dispatch, getState) => {
    setBusy(false)
    if (isSheet && !getBalanceModal(getState()).isVisible) dispatch(closeSheet())
  }

  const celebrate = (): AppThunk => (dispatch, getState) => {
    const {onSuccess, closePaymentSuccessModalAction} = getBalanceModal(getState())
    setAmount('')
    setBusy(false)
    if (!isSheet) return void dispatch(setSuccessPaymentModal({isVisible: true}))
    switchModal(
      () => dispatch(setBalanceModal({isVisible: false})),
      () => dispatch(setSuccessPaymentModal({isVisible: true, closePaymentSuccessModalAction})),
    )
    onSuccess?.()
  }

  /** The specialist is back from the bank, or the saved card has paid. */
  const check = (): AppThunk<Promise<void>> => async dispatch => {
    setBusy(true)
    const account = watchAccount()
    const state = await lookForPayment(SUBJECT)
    // Money that has come is told of by `onPaid`.
    if (state === 'paid' || !account.isCurrent()) return
    dispatch(settle())
    showToast(state === 'notArrived' ? NOT_PAID_TEXT : NOT_KNOWN_TEXT, {duration: TIME_TO_READ_MS})
  }

  const pay =
    (paymentMethod: PaymentMethodRecord | undefined, extra: PaymentExtra = {}): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      if (!paymentMethod?.currencyCode || isUnderWay()) return
      const account = watchAccount()
      // What the button has named, wherever the request repeats it.
      const money = extra.moneyPrice ?? amountStringToNumber(atoms.get(amountAtom))
      let isRedirected = false
      let isSheetAway = false

      await dispatch(
        createPayment({
          paymentMethod,
          requestParams: {
            payInfo: paymentMethod.payInfo,
            amount: {value: String(money), currency: paymentMethod.currencyCode},
            returnUrl: (isSheet && getBalanceModal(getState()).returnUrl) || appLink('balance'),
            ...extra,
          },
          trace: {
            subject: SUBJECT,
            evidence: inHistory({topUp: money}),
            onPaid() {
              noteTopUp(extra.orderId)
              dispatch(celebrate())
            },
          },
          isTopUp: true,
          loadingSetter: setBusy,
          onRedirect(isWebView) {
            isRedirected = true
            isSheetAway = isWebView
            if (isWebView) dispatch(showSheet(false))
          },
          onComplete() {
            // One that was closed by hand would come over whatever the specialist has turned to.
            if (isSheetAway) dispatch(showSheet(true))
            return dispatch(check())
          },
          onSuccess: () => dispatch(check()),
        }),
      )
      if (account.isCurrent() && !isRedirected && !isUnderWay()) dispatch(settle())
    }

  return {
    isSheet,
    amountAtom,
    isInputInvalidAtom,
    isCheckingPaymentStatusAtom,
    setAmount,
    setMissing,
    validate,
    pay,
    closeSheet,
  }
}
