import type {ZubsBuyRequest} from '~/modules/subscriptions/packages/packageRecords'
import type {CreateDomain} from '../../contract'
import {dayOf} from '../../dates'
import {siteOf} from '../../siteOf'
import {createBalanceScreen} from '../balance/createBalanceScreen'
import {createPayments} from '../payments/createPayments'
import {createMe} from '../profile/createMe'
import {createAutoSelection} from './createAutoSelection'
import {createPackages} from './createPackages'
import {createPremium, type PremiumChoice} from './createPremium'
import type {Paying} from './createSales'

/** Packages of bids, premium access to orders and auto-selection. */
export const domain: CreateDomain = world => {
  const packages = world.use(createPackages)
  const premium = world.use(createPremium)
  const autoSelection = world.use(createAutoSelection)
  const payments = world.use(createPayments)

  world.use(createMe).addProfileFields({
    premiumSubscriptionScreen: ({duration}, caller) =>
      premium.screen(caller.account.id, siteOf(caller), duration ?? undefined),
    premiumSubscriptionPrice: premium.price,
    autoSpecialistSelectionScreen: (_arguments, caller) =>
      autoSelection.screen(caller.account.id, siteOf(caller)),
  })

  world.use(createBalanceScreen).addBlocks(({account}) => {
    const until = premium.activeUntil(account.id)
    const state = until
      ? {expiresInfo: `Действует до ${dayOf(until)}`}
      : {description: 'Получайте заказы раньше других'}
    return {
      premiumSubEntryPoint: {title: 'Премиум-доступ', ...state},
      autoSelectionEntryPoint: autoSelection.entryPoint(account.id),
    }
  })

  payments.addPurchase({
    isFor: request => !!request.zubsV2,
    onPaidAtOnce: (request, {account}) =>
      packages.buy(account.id, {...(request as ZubsBuyRequest), checkTransaction: true}),
  })
  payments.addPurchase({
    isFor: request => !!request.premiumSubscriptionPrice,
    onPaidAtOnce: ({specIds = [], duration, premiumSubscriptionPrice: price = 0}, {account}) =>
      premium.buy(account.id, {specIds: specIds.map(String), duration}, {price, checkTransaction: true}),
  })
  payments.addPurchase({
    isFor: request => !!request.autoSelectionSubscriptionPrice,
    onPaidAtOnce: ({autoSelectionSubscriptionPrice: price = 0}, {account}) =>
      autoSelection.buy(account.id, {price, checkTransaction: true}),
  })

  return {
    mobile: {
      getPrepZubsV2: (request, caller) => packages.screen(caller.account.id, request, siteOf(caller)),
      zubsSearchServices: ({term}, {account}) => ({items: packages.search(account.id, term)}),
      prepBuyZubsV2: (request, {account}) => packages.buy(account.id, request),
    },
    mutation: {
      buyPremiumSubscription: (order: PremiumChoice & Paying, {account}) =>
        premium.buy(account.id, order, order),
      buyAutoSelectionSubscription: (paying: Paying, {account}) => autoSelection.buy(account.id, paying),
    },
  }
}
