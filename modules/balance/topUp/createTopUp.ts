import {accountAtom, watchAccount} from '@vandro/ke-common/account/accountState'
import {queryCache} from '@vandro/ke-common/loading/queryCache'
import {appLink} from '@vandro/ke-common/release/appLink'
import {
  getBalanceModal,
  setBalanceModal,
  setBalanceModalVisible,
  setSuccessPaymentModal,
} from '@vandro/ke-common/store/shutters'
import type {AppDispatch, AppThunk} from '@vandro/ke-common/store/types'
import {sleep} from '@vandro/utils'
import {atom, getDefaultStore} from 'jotai'
import {getBalanceRefillRestrictions} from '~/entities/interface-data'
import {loadProfile, minBalanceUnitAtom, profileAtom} from '~/entities/ke-profile-entity'
import {
  createPayment,
  PAYMENT_RETRY_LIMIT,
  PAYMENT_TIMEOUT,
  type PaymentExtra,
  type PaymentMethodRecord,
} from '~/entities/payment'
import {showToast} from '~/shared/ui/uikit'
import {switchModal} from '~/shared/ui/uikit-rke/sheets/shutter/switchModal'
import {amountStringToNumber, isAmountValid} from './amounts'

const NOT_PAID_TEXT = 'Оплата не поступила. Если вы её не отменяли, деньги придут на баланс чуть позже.'

/** What the screen shows of the money, beside the profile. */
const QUERIES_AFTER_TOP_UP = ['BalanceTransactionsPreview', 'SavedPaymentMethods']

// Common to all forms: whoever leaves one and opens another must not pay a second time meanwhile.
/** The payment is being created, or its money is waited for. */
const isCheckingPaymentStatusAtom = accountAtom(false)
/** The bank's page has been handed to another app, and the checks are yet to begin. */
const isAtBankAtom = accountAtom(false)
/** A payment's answer was lost, and no profile has come since to tell what became of it. */
const isInDoubtAtom = accountAtom(false)

export type TopUp = ReturnType<typeof createTopUp>

/**
 * The amount of one top-up form, and its payment. It is no component's state, because the payment outlives them: the
 * sheet goes for the bank's page, and the way back from there closes the top-up route.
 */
export function createTopUp(isSheet: boolean) {
  const atoms = getDefaultStore()
  const amountAtom = atom('')
  const isInputInvalidAtom = atom(false)

  const balanceNow = () => atoms.get(profileAtom)?.balance ?? 0
  const setBusy = (isBusy: boolean) => atoms.set(isCheckingPaymentStatusAtom, isBusy)
  const isUnderWay = () => atoms.get(isAtBankAtom) || atoms.get(isCheckingPaymentStatusAtom)

  function setAmount(text: string) {
    atoms.set(amountAtom, text)
    atoms.set(isInputInvalidAtom, false)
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
    for (const name of QUERIES_AFTER_TOP_UP) void queryCache.invalidateQueries({queryKey: [name]})
    if (!isSheet) return void dispatch(setSuccessPaymentModal({isVisible: true}))
    switchModal(
      () => dispatch(setBalanceModal({isVisible: false})),
      () => dispatch(setSuccessPaymentModal({isVisible: true, closePaymentSuccessModalAction})),
    )
    onSuccess?.()
  }

  /** The next profile decides, whoever loads it. */
  function doubtUntilNextProfile(dispatch: AppDispatch, hasGrown: () => boolean) {
    atoms.set(isInDoubtAtom, true)
    const unsubscribe = atoms.sub(profileAtom, () => {
      unsubscribe()
      atoms.set(isInDoubtAtom, false)
      if (hasGrown()) dispatch(celebrate())
    })
  }

  /** Whether the payment in doubt has turned out to have brought nothing. */
  async function clearDoubt(dispatch: AppDispatch) {
    const known = balanceNow()
    setBusy(true)
    await dispatch(loadProfile({withScreen: false}))
    setBusy(false)
    return !atoms.get(isInDoubtAtom) && balanceNow() <= known
  }

  const pay =
    (paymentMethod: PaymentMethodRecord | undefined, extra: PaymentExtra = {}): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      if (!paymentMethod?.currencyCode || isUnderWay()) return
      const isSameAccount = watchAccount()
      if (atoms.get(isInDoubtAtom) && !((await clearDoubt(dispatch)) && isSameAccount())) return
      const balanceBefore = balanceNow()
      let isRedirected = false
      const hasGrown = () => isSameAccount() && balanceNow() > balanceBefore

      async function check() {
        atoms.set(isAtBankAtom, false)
        setBusy(true)
        dispatch(showSheet(true))
        const isPaid = await waitForMoney(dispatch, hasGrown, isSameAccount)
        if (isPaid) return dispatch(celebrate())
        if (!isSameAccount()) return
        dispatch(settle())
        showToast(NOT_PAID_TEXT)
      }

      // Paying again is safe only when a fresh profile shows that the first attempt brought nothing.
      async function shouldRepeat() {
        const outcome = await lookForMoney(dispatch, hasGrown, isSameAccount)
        if (!isSameAccount()) return false
        dispatch(outcome === 'paid' ? celebrate() : settle())
        if (outcome === 'unknown') doubtUntilNextProfile(dispatch, hasGrown)
        return outcome === 'unpaid'
      }

      await dispatch(
        createPayment({
          paymentMethod,
          requestParams: {
            payInfo: paymentMethod.payInfo,
            amount: {
              value: String(amountStringToNumber(atoms.get(amountAtom))),
              currency: paymentMethod.currencyCode,
            },
            returnUrl: (isSheet && getBalanceModal(getState()).returnUrl) || appLink('balance'),
            ...extra,
          },
          loadingSetter: setBusy,
          onRedirect(isWebView) {
            atoms.set(isAtBankAtom, !isWebView)
            isRedirected = true
            if (isWebView) dispatch(showSheet(false))
          },
          onComplete: check,
          onSuccess: check,
          shouldRepeat,
        }),
      )
      if (isSameAccount() && !isRedirected && !isUnderWay()) dispatch(settle())
    }

  return {
    isSheet,
    amountAtom,
    isInputInvalidAtom,
    isCheckingPaymentStatusAtom,
    setAmount,
    validate,
    pay,
    closeSheet,
  }
}

/** After a lost answer: the money gets as many loads as after any payment, and one that fails proves nothing. */
async function lookForMoney(dispatch: AppDispatch, hasGrown: () => boolean, isSameAccount: () => boolean) {
  const atoms = getDefaultStore()
  for (let left = PAYMENT_RETRY_LIMIT; isSameAccount(); left--) {
    const known = atoms.get(profileAtom)
    await dispatch(loadProfile({withScreen: false}))
    if (hasGrown()) return 'paid'
    if (atoms.get(profileAtom) === known) break
    if (left === 0) return 'unpaid'
    await sleep(PAYMENT_TIMEOUT)
  }
  return 'unknown'
}

/** The server tells of a top-up only by the balance. Any load of the profile may bring it, not only those made here. */
async function waitForMoney(dispatch: AppDispatch, hasGrown: () => boolean, isSameAccount: () => boolean) {
  async function loadAFewTimes() {
    for (let left = PAYMENT_RETRY_LIMIT; left >= 0; left--) {
      await sleep(PAYMENT_TIMEOUT)
      if (hasGrown() || !isSameAccount()) return
      await dispatch(loadProfile({withScreen: false}))
    }
  }

  let unsubscribe: (() => void) | undefined
  const growth = new Promise<void>(resolve => {
    unsubscribe = getDefaultStore().sub(profileAtom, () => hasGrown() && resolve())
  })
  await Promise.race([growth, loadAFewTimes()])
  unsubscribe?.()
  return hasGrown()
}
