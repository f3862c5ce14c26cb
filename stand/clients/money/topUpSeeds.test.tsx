/** @jest-environment ./stand/clients/money/quickClock.js */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getSuccessPaymentModal, setSuccessPaymentModal} from '@vandro/ke-common/store/shutters'
import {logger} from '@vandro/ke-logger'
import {sleep} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {profileAtom} from '~/entities/ke-profile-entity'
import {PaymentService} from '~/entities/payment'
import {useBalanceTransactionsQuery} from '~/entities/payment/balance/transactions.generated'
import {fakeMethod, paymentStore, watchAlerts} from '~/entities/payment/testing/fakePayments'
import {createTopUp} from '~/modules/balance/topUp/createTopUp'
import {seeded} from '../../domains/board/orders/seeded'
import {seeds} from './seeds'

jest.mock('~/entities/payment/showMovedMoney', () => ({showMovedMoney: () => {}}))
jest.mock('~/shared/ui/uikit/components/Toast/toastApi')

const LOST = new Error('Network request failed')
const SUM = 500
/** After them the specialist wants it done, whatever the risk. */
const PATIENT_STEPS = 60

/** One top-up by a saved card, with all that can happen to its answers, its history and the app. Gives what went wrong. */
async function topUp(seed: number) {
  const random = seeded(seed)
  const atoms = getDefaultStore()
  const {dispatch, getState} = paymentStore()
  const alerts = watchAlerts()
  const operation = (type: string, money: number, date = '') => ({type, amount: {money}, date})
  const history = [operation('Отклик', -90), operation('Пополнение', SUM)]
  let charges = 0

  const enter = (type: string, money: number, place = 0) =>
    history.splice(place, 0, operation(type, money, `${history.length}`))
  function charge() {
    charges++
    enter('Пополнение', SUM)
  }
  jest.spyOn(useBalanceTransactionsQuery, 'fetcher').mockReturnValue(async () => {
    await sleep(random.between(50, 800))
    if (random.chance(0.35)) throw LOST
    return {balanceTransactions: {transactions: structuredClone(history)}}
  })
  jest.spyOn(PaymentService, 'createPayment').mockImplementation(async () => {
    await sleep(random.between(50, 1500))
    const fate = random.pick(['done', 'lost before', 'lost after', 'overtaken'])
    if (fate === 'overtaken') setTimeout(charge, 14_000)
    if (fate === 'done' || fate === 'lost after') charge()
    if (fate !== 'done') throw LOST
    return {success: true}
  })

  function openForm() {
    atoms.set(profileAtom, {id: '1', updatedFromBackend: true, isTransactionsListRkeAvailable: true})
    const form = createTopUp(false)
    form.setAmount(String(SUM))
    return form
  }
  let form = openForm()
  let answered = 0
  let risks = 0
  let isTold = false

  function answer(isPatient: boolean) {
    const shown = alerts.shown()
    if (shown.length === answered) return false
    answered = shown.length
    const isRisky = /дважды/.test(shown.at(-1)?.message ?? '')
    if (isPatient && random.chance(isRisky ? 0.7 : 0.3)) alerts.pressCancel()
    else {
      if (isRisky) risks++
      alerts.pressRetry()
    }
    return true
  }

  for (let step = 0; !isTold && (step < PATIENT_STEPS || !charges); step++) {
    if (step > 3 * PATIENT_STEPS) return ['it can never be paid']
    const isPatient = step < PATIENT_STEPS
    if (random.chance(0.08))
      enter(random.pick(['Возврат', 'Комиссия']), random.pick([SUM, -SUM]), random.between(0, 1))
    if (random.chance(0.02)) {
      // What is stored outlives the app.
      forgetAccount()
      answered = alerts.shown().length
      form = openForm()
    }
    const isBusy = atoms.get(form.isCheckingPaymentStatusAtom)
    if (!answer(isPatient) && !isBusy && (step === 0 || random.chance(isPatient ? 0.15 : 1)))
      void dispatch(form.pay(fakeMethod('savedCard'), {moneyPrice: SUM}))
    await jest.advanceTimersByTimeAsync(random.between(200, 1500))
    isTold = !!getSuccessPaymentModal(getState()).isVisible
  }
  const isTruth = !isTold || charges > 0
  dispatch(setSuccessPaymentModal({isVisible: false}))
  await jest.advanceTimersByTimeAsync(20_000)
  return [
    ...(isTruth ? [] : ['it was told as paid, and nothing was taken']),
    ...(charges > 1 + risks
      ? [`it was taken ${charges} times, and ${risks} times he had agreed to the risk`]
      : []),
  ]
}

test('a top-up is told as paid only if it is, and taken again only from who knows the risk', async () => {
  jest.useFakeTimers()
  const faults: string[] = []
  for (const seed of seeds(40)) {
    jest.spyOn(logger, 'error').mockReturnValue()
    for (const fault of await topUp(seed)) faults.push(`seed ${seed}: ${fault}`)
    forgetAccount()
    localStorage.clear()
    jest.clearAllTimers()
    jest.restoreAllMocks()
  }
  expect(faults).toEqual([])
})
