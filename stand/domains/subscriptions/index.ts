/*
 * Connects the three subscriptions to the rest of the stand: profile fields, blocks of the balance
 * screen, payments and the client's own calls. A purchase can come in two ways, through a payment
 * request or through a direct call, and both end in the same buy method of the subscription.
 * Payment requests are told apart by the isFor test registered with each purchase.
 */
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import type {ZubsBuyRequest} from '~/modules/subscriptions/packages/packageRecords'
import type {CreateDomain} from '../../contract'
import {dayOf} from '../../dates'
import {siteOf} from '../../siteOf'
import {createBalanceScreen} from '../balance/createBalanceScreen'
import {createPayments} from '../payments/createPayments'
import type {Paying} from '../payments/createSales'
import {createMe} from '../profile/createMe'
import {createAutoSelection, isForAutoSelection} from './createAutoSelection'
import {createPackages, isForPackage} from './createPackages'
import {createPremium, isForPremium, type PremiumChoice} from './createPremium'
import {PREMIUM_BENEFIT} from './offerTexts'

/** Packages of bids, premium access to orders and auto-selection. */
export const domain: CreateDomain = world => {
  const packages = world.use(createPackages)
  const premium = world.use(createPremium)
  const autoSelection = world.use(createAutoSelection)
  const payments = world.use(createPayments)

  // The screen's default duration applies only to undefined, so a null from the query is turned
  // into undefined first.
  world.use(createMe).addProfileFields({
    premiumSubscriptionScreen: ({duration}, caller) =>
      premium.screen(caller.account.id, siteOf(caller), duration ?? undefined),
    premiumSubscriptionPrice: premium.price,
    autoSpecialistSelectionScreen: (_arguments, caller) =>
      autoSelection.screen(caller.account.id, siteOf(caller)),
  })

  // The premium row shows either the end date or the benefit, never both.
  world.use(createBalanceScreen).addBlocks(({account}) => {
    const until = premium.activeUntil(account.id)
    const state = until ? {expiresInfo: `Действует до ${dayOf(until)}`} : {description: PREMIUM_BENEFIT}
    return {
      premiumSubEntryPoint: {title: 'Премиум-доступ', ...state},
      autoSelectionEntryPoint: autoSelection.entryPoint(account.id),
    }
  })

  // The cast only informs the compiler, it checks nothing at run time. Once paid, the request goes
  // to buy with checkTransaction set, to tell that the money came from outside the balance.
  payments.addPurchase({
    isFor: isForPackage,
    offerOf: (request, {account}) => packages.offerOf(account.id, request as ZubsBuyRequest),
    onPaidAtOnce: (request, {account}) =>
      packages.buy(account.id, {...(request as ZubsBuyRequest), checkTransaction: true}),
  })
  // Premium compares ids as strings, so the ids of the request are converted here. Without this an
  // active speciality would not be recognised and could be sold again.
  const choiceOf = ({specIds = [], duration}: CreatePaymentRequest) => ({
    specIds: specIds.map(String),
    duration,
  })
  payments.addPurchase({
    isFor: isForPremium,
    offerOf: (request, {account}) => premium.offerOf(account.id, choiceOf(request)),
    onPaidAtOnce: (request, {account}) =>
      premium.buy(account.id, choiceOf(request), {
        price: request.premiumSubscriptionPrice,
        checkTransaction: true,
      }),
  })
  // Auto-selection has no options to choose from, so its offer depends on the account alone.
  payments.addPurchase({
    isFor: isForAutoSelection,
    offerOf: (_request, {account}) => autoSelection.offerOf(account.id),
    onPaidAtOnce: ({autoSelectionSubscriptionPrice: price}, {account}) =>
      autoSelection.buy(account.id, {price, checkTransaction: true}),
  })

  return {
    mobile: {
      getPrepZubsV2: (request, caller) => packages.screen(caller.account.id, request, siteOf(caller)),
      zubsSearchServices: ({term}, {account}) => ({items: packages.search(account.id, term)}),
      prepBuyZubsV2: (request, {account}) => packages.buy(account.id, request),
    },
    mutation: {
      // The order carries both the choice and the payment details, hence it is passed twice.
      buyPremiumSubscription: (order: PremiumChoice & Paying, {account}) =>
        premium.buy(account.id, order, order),
      buyAutoSelectionSubscription: (paying: Paying, {account}) => autoSelection.buy(account.id, paying),
    },
  }
}
