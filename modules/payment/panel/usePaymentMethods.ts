import {usePersistCallback} from '@vandro/hooks'
import {createLoadCounter} from '@vandro/ke-common/account/accountState'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {showReloadAlert} from '@vandro/ke-common/store/showReloadAlert'
import {chooseErrorLogLevel, LogTags} from '@vandro/ke-logger'
import {useEffect, useState} from 'react'
import {
  comparePaymentMethods,
  getMainPaymentVariant,
  isPayMethodAvailable,
  type PaymentMethodRecord,
  type PaymentMethodsAnswer,
  PaymentService,
  type PriceParams,
} from '~/entities/payment'

/**
 * Which selection outlives a load, while the server still offers it: any, only one that the specialist has made, or
 * none. The main method takes the place of the others.
 */
type Keep = 'any' | 'chosen' | 'none'

interface State {
  status: 'loading' | 'failed' | 'ready'
  offer: PaymentMethodsAnswer
  /** The purchase that the last load was for. */
  purchase?: string
  selected?: PaymentMethodRecord
  isChosen?: boolean
}

const NO_OFFER: State = {status: 'ready', offer: {paymentMethods: [], balance: 0}}

/** The methods that a purchase may be paid by. `purchase` names it: a new name loads them anew. */
export function usePaymentMethods(params: PriceParams, purchase: string, loadsByItself: boolean) {
  const dispatch = useAppDispatch()
  const [state, setState] = useState(NO_OFFER)
  const [loads] = useState(createLoadCounter)

  const load = usePersistCallback(async (keep: Keep) => {
    const isNewest = loads.begin()
    setState(before => ({
      ...before,
      status: 'loading',
      purchase,
      ...(keep === 'none' && {selected: undefined, isChosen: false}),
    }))
    try {
      const offer = await fetchOffer(params)
      if (isNewest())
        setState(before => ({...before, status: 'ready', offer, ...selectionIn(offer, before, keep)}))
    } catch (error) {
      chooseErrorLogLevel({error}, `${LogTags.Payments} Failed to fetch payment methods.`)
      if (!isNewest()) return
      setState(before => ({...before, status: 'failed'}))
      dispatch(showReloadAlert(error, () => isNewest() && void load(keep)))
    }
  })

  useEffect(() => {
    if (loadsByItself && purchase) void load('chosen')
  }, [loadsByItself, purchase, load])

  // A panel that is gone raises no alert.
  useEffect(() => () => void loads.begin(), [loads])

  return {
    ...state.offer,
    // A new price is drawn once before its load begins, and must not be paid with the bonus of the old one.
    status: loadsByItself && state.purchase !== purchase ? 'loading' : state.status,
    selected: state.selected,
    choose: (selected: PaymentMethodRecord) => setState(before => ({...before, selected, isChosen: true})),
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

function selectionIn({paymentMethods}: PaymentMethodsAnswer, {selected, isChosen}: State, keep: Keep) {
  const mayStay = selected && (isChosen || keep === 'any')
  const kept = mayStay && paymentMethods.find(method => comparePaymentMethods(method, selected))
  return kept ? {selected: kept} : {selected: getMainPaymentVariant(paymentMethods), isChosen: false}
}
