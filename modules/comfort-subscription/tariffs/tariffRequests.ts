import {
  type ComfortTariff,
  fetchComfortSubscription,
  refetchComfortSubscription,
  useBuyKePrepComfortSubscriptionMutation,
  useChangeKePrepComfortSubscriptionTariffMutation,
} from '~/entities/ke-profile-entity'
import {PaymentType} from '~/entities/payment'
import {getPrepId} from '../comfortActions'
import {getPrechosenTariff} from './tariffRules'

const variablesOf = ({code, periodCode, price}: ComfortTariff, checkTransaction: boolean) => ({
  tariffCode: code,
  periodCode,
  prepId: getPrepId(),
  price: price.value,
  checkTransaction,
})

export async function buyTariff(tariff: ComfortTariff, checkTransaction: boolean) {
  const answer = await useBuyKePrepComfortSubscriptionMutation.fetcher(
    variablesOf(tariff, checkTransaction),
  )()
  return answer.buyKePrepComfortSubscription
}

export async function changeTariff(tariff: ComfortTariff, checkTransaction: boolean) {
  const answer = await useChangeKePrepComfortSubscriptionTariffMutation.fetcher(
    variablesOf(tariff, checkTransaction),
  )()
  return answer.changeKePrepComfortSubscriptionTariff
}

async function isRunning({code, periodCode}: ComfortTariff) {
  const subscription = await fetchComfortSubscription()
  const running = getPrechosenTariff(subscription?.activeScreen?.tariffList)
  return running?.code === code && running.periodCode === periodCode
}

/** How a tariff is connected without a payment form. Its price, if there is one, is charged as the renewals are. */
export const withoutPaymentForm = (tariff: ComfortTariff) => ({
  paymentType: PaymentType.ZELKO_COMFORT_SUBSCRIPTION,
  isBought: () => isRunning(tariff),
  reload: refetchComfortSubscription,
  texts: {bought: 'Тариф подключён', notBought: 'Тариф не подключён.'},
})
