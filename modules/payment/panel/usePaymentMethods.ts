import {usePersistCallback} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect, useMemo, useState} from 'react'
import {
  chosenMethodAtom,
  comparePaymentMethods,
  getMainPaymentVariant,
  getRequestParams,
  isPayMethodAvailable,
  type PaymentMethodRecord,
  type PaymentMethodsAnswer,
  PaymentService,
  type PaymentType,
  type PriceParams,
} from '~/entities/payment'

interface State {
  status: 'loading' | 'failed' | 'ready'
  offer: PaymentMethodsAnswer
  /** The purchase that the last load was for. */
  purchase?: string
  /** Selected as long as the specialist has chosen nothing that is offered. */
  main?: PaymentMethodRecord
}

const NO_OFFER: State = {status: 'ready', offer: {paymentMethods: [], balance: 0}}

/** The methods that a purchase may be paid by. A new price loads them anew. */
export function usePaymentMethods(
  paymentType: PaymentType,
  price: number,
  orderId: string | undefined,
  loadsByItself: boolean,
) {
  const dispatch = useAppDispatch()
  const [state, setState] = useState(NO_OFFER)
  const [loads] = useState(createAttempts)
  const chosen = useAtomValue(useMemo(() => chosenMethodAtom(paymentType, orderId), [paymentType, orderId]))
  const purchase = `${paymentType} ${price} ${orderId}`

  /** `keepsMain`: the selected method stays while it is offered, also if another one has become the main one. */
  const load = usePersistCallback(async (keepsMain = false) => {
    const attempt = loads.begin()
    setState(before => ({...before, status: 'loading', purchase}))
    try {
      const offer = await fetchOffer(getRequestParams(paymentType, price, {orderId}))
      if (!attempt.isCurrent()) return
      const newMain = getMainPaymentVariant(offer.paymentMethods)
      setState(before => {
        const main = (keepsMain ? methodIn(offer, before.main) : undefined) ?? newMain
        return {...before, status: 'ready', offer, main}
      })
    } catch (error) {
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to fetch payment methods.`)
      if (!attempt.isCurrent()) return
      setState(before => ({...before, status: 'failed'}))
      dispatch(showReloadAlert(error, () => attempt.isCurrent() && void load(keepsMain)))
    }
  })

  // biome-ignore lint/correctness/useExhaustiveDependencies: another purchase has another offer.
  useEffect(() => {
    if (loadsByItself) void load()
  }, [loadsByItself, purchase, load])

  // A panel that is gone raises no alert.
  useEffect(() => loads.end, [loads])

  return {
    ...state.offer,
    // A new price is drawn once before its load begins, and must not be paid with the bonus of the old one.
    status: loadsByItself && state.purchase !== purchase ? 'loading' : state.status,
    selected: methodIn(state.offer, chosen) ?? state.main,
    load,
  }
}

async function fetchOffer(params: PriceParams) {
  const offer = await PaymentService.fetchPaymentMethods(params)
  if (!offer) throw new Error('The answer to getPaymentMethods holds no data')
  const paymentMethods: PaymentMethodRecord[] = []
  for (const method of offer.paymentMethods)
    if (await isPayMethodAvailable(method)) paymentMethods.push(method)
  return {...offer, paymentMethods}
}

const methodIn = ({paymentMethods}: PaymentMethodsAnswer, wanted: PaymentMethodRecord | undefined) =>
  wanted ? paymentMethods.find(method => comparePaymentMethods(method, wanted)) : undefined
