/*
 * Builds the purchase and change requests from a chosen variant, and the description of a deal
 * made without the payment form. Both requests send the same variables, with the price of the
 * variant they were given. The deal can check its own outcome by fetching the subscription again.
 */
import {mutationCall} from '@vandro/network/plainRequest'
import {
  BuyKePrepComfortSubscriptionDocument,
  ChangeKePrepComfortSubscriptionTariffDocument,
  type ComfortTariff,
  fetchComfortSubscription,
  refetchComfortSubscription,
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

export const tariffPurchase = (tariff: ComfortTariff, checkTransaction: boolean) =>
  mutationCall(BuyKePrepComfortSubscriptionDocument, variablesOf(tariff, checkTransaction))

export const tariffChange = (tariff: ComfortTariff, checkTransaction: boolean) =>
  mutationCall(ChangeKePrepComfortSubscriptionTariffDocument, variablesOf(tariff, checkTransaction))

/**
 * Code and period must both match: if a/month runs after a/year was asked for, the answer is
 * false. It is also false without an active screen or a prechosen variant.
 */
async function isRunning({code, periodCode}: ComfortTariff) {
  const subscription = await fetchComfortSubscription()
  const running = getPrechosenTariff(subscription?.activeScreen?.tariffList)
  return running?.code === code && running.periodCode === periodCode
}

/** How a tariff is connected without a payment form. Its price, if there is one, is charged as the renewals are. */
export const withoutPaymentForm = (tariff: ComfortTariff) => ({
  paymentType: PaymentType.ZELKO_COMFORT_SUBSCRIPTION,
  // A function, so the fetch happens when the outcome is asked for, not when the deal is built.
  isBought: () => isRunning(tariff),
  reload: refetchComfortSubscription,
  texts: {bought: 'Тариф подключён', notBought: 'Тариф не подключён.'},
})
