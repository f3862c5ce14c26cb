import {
  type ComfortTariff,
  useBuyKePrepComfortSubscriptionMutation,
  useChangeKePrepComfortSubscriptionTariffMutation,
} from '~/entities/ke-profile-entity'
import {getPrepId} from '../comfortActions'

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
