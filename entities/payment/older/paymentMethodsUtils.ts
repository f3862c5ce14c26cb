// No screen reaches this: the pay panel has its methods from `paymentMethods.ts`.
import type {RootState} from '@vandro/ke-common/store/types'
import type {PaymentAmount, PaymentMethodRecord} from '../paymentRecords'
import * as codes from './olderCodes'

type MethodId = string | number

export interface PaymentMethodWrapper {
  type: string
  paymentMethod: PaymentMethodRecord
}

/** The methods that one order may be paid by. */
export interface InstantPaymentConfig {
  paymentMethodsMap?: Record<MethodId, PaymentMethodWrapper>
  paymentMethodIdsArray?: MethodId[]
  canIgnoreLowBalance?: boolean
}

export interface PaymentMethodDisplayData {
  id: MethodId
  type: string
  displayType: string
  title: string
  submitAction: string
  displaysIntermediateModal: boolean
}

const WALLETS: string[] = [codes.PAY_METHOD_APPLE, codes.PAY_METHOD_GOOGLE]

const OWN_DISPLAY_TYPES = [...WALLETS, codes.PAY_METHOD_BALANCE, codes.PAY_METHOD_UP_BALANCE]

const CARD_DISPLAY_TYPES: Record<string, string> = {
  [codes.CARD_NETWORK_VISA]: codes.CARD_NETWORK_VISA_WRAPPER,
  [codes.CARD_NETWORK_MASTERCARD]: codes.CARD_NETWORK_MASTERCARD_WRAPPER,
  [codes.CARD_NETWORK_MIR]: codes.CARD_NETWORK_MIR_WRAPPER,
}

const SUBMIT_ACTIONS: Record<string, string> = {
  [codes.PAY_METHOD_NEW_CARD]: codes.PAY_METHOD_ACTION_SUBMIT_WITH_PAYMENT,
  [codes.PAY_METHOD_SAVED_CARD]: codes.PAY_METHOD_ACTION_SUBMIT_WITH_PAYMENT,
  [codes.PAY_METHOD_APPLE]: codes.PAY_METHOD_ACTION_SUBMIT_WITH_PAYMENT,
  [codes.PAY_METHOD_GOOGLE]: codes.PAY_METHOD_ACTION_SUBMIT_WITH_PAYMENT,
  [codes.PAY_METHOD_BALANCE]: codes.PAY_METHOD_ACTION_SUBMIT_DEFAULT,
  [codes.PAY_METHOD_UP_BALANCE]: codes.PAY_METHOD_ACTION_GO_TO_BALANCE,
}

export const isModalPaymentMethodType = ({type}: {type: string}) => WALLETS.includes(type)

export function mapPaymentMethodTypeToDisplayType({type, paymentMethod}: PaymentMethodWrapper) {
  if (OWN_DISPLAY_TYPES.includes(type)) return type
  const network = type === codes.PAY_METHOD_SAVED_CARD ? paymentMethod.cardTyp?.toLowerCase() : undefined
  return CARD_DISPLAY_TYPES[network ?? ''] ?? codes.UNKNOWN_DISPLAY_TYPE
}

export const mapPaymentMethodsMapToArray = (
  wrappers: Record<MethodId, PaymentMethodWrapper>,
  ids: MethodId[],
) => ids.flatMap(id => (wrappers[id] ? [{id, wrapper: wrappers[id]}] : []))

export function mapInstantPaymentConfigToPaymentMethodsDisplayData(config?: InstantPaymentConfig | null) {
  const shouldDisplayPaymentMethods = config?.canIgnoreLowBalance ?? false
  if (!config?.paymentMethodsMap || !config.paymentMethodIdsArray) {
    return {paymentMethods: null, preselectedPaymentMethod: null, shouldDisplayPaymentMethods}
  }

  const pairs = mapPaymentMethodsMapToArray(config.paymentMethodsMap, config.paymentMethodIdsArray)
  const paymentMethods = pairs.map(
    ({id, wrapper}): PaymentMethodDisplayData => ({
      id,
      type: wrapper.type,
      displayType: mapPaymentMethodTypeToDisplayType(wrapper),
      title: wrapper.paymentMethod.displayName,
      submitAction: SUBMIT_ACTIONS[wrapper.type] ?? 'nothing',
      displaysIntermediateModal: isModalPaymentMethodType(wrapper),
    }),
  )
  const main = pairs.findIndex(({wrapper}) => wrapper.paymentMethod.mainVariant === true)
  const preselectedPaymentMethod = paymentMethods[main] ?? paymentMethods[0] ?? null
  return {paymentMethods, preselectedPaymentMethod, shouldDisplayPaymentMethods}
}

export const findPaymentMethodDisplayDataByIdOrNull = (
  id: MethodId | null | undefined,
  rows?: PaymentMethodDisplayData[] | null,
) => rows?.find(row => row.id === id) ?? null

export const getPaymentMethodWrapper = (config: InstantPaymentConfig | null | undefined, id: MethodId) =>
  config?.paymentMethodsMap?.[id] ?? null

export const getBidPaymentAmount =
  ({order_id}: {order_id: string | number}) =>
  (state: RootState, {currencyCode}: {currencyCode?: string}): PaymentAmount | null => {
    const price = state.orderDetailsMap[order_id]?.order?.full_view?.price?.price
    return price ? {value: String(price), currency: currencyCode} : null
  }

export const getSubscriptionsPaymentAmount =
  (amount: number) =>
  ({currencyCode}: {currencyCode?: string}): PaymentAmount | null =>
    amount > 0 ? {value: String(amount), currency: currencyCode} : null
