/*
 * Shows, sells, renews and adjusts an account's tariff subscription. The state in
 * `createComfortStates` is shared by the profile fields, the balance block, the purchase handler
 * and the mutations. A purchase may arrive as a mutation or through `payments`, and both ways end
 * in `sell`, which takes the money before it touches the state. A prolongation carries no price of
 * its own, so the profile has to be read first: that is when the price shown to the session is
 * noted.
 */
import type {KePrepComfortSubscription} from '@vandro/network/schema.generated'
import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import type {Caller, CreateDomain} from '../../contract'
import {dayOf} from '../../dates'
import {createLedger} from '../../ledger/createLedger'
import {siteOf} from '../../siteOf'
import {createBalanceScreen} from '../balance/createBalanceScreen'
import {createPayments} from '../payments/createPayments'
import {createSales, notBought, type Offer, type Paying, type Refused} from '../payments/createSales'
import {createSavedMethods} from '../payments/createSavedMethods'
import {createMe} from '../profile/createMe'
import {offerPicture} from '../subscriptions/offerTexts'
import {createComfortStates, lengthOf, newSubscription, type Subscription} from './createComfortStates'
import {activeScreen, isOverdue, offerScreen, policyOf, statisticsOf, statusText} from './screens'
import {BID_DISCOUNTS, titleOf, type Variant} from './tariffs'

interface Choice {
  tariffCode?: string
  periodCode?: string
}

const NOT_BOUND = {success: false, message: 'Способ оплаты прежний: банк не подтвердил привязку нового'}
const NOT_SUBSCRIBED = {success: false, message: 'Подписка не подключена'}

const NOT_ON_SALE = {title: 'Такого тарифа больше нет', message: 'Выберите другой.'}
const ALREADY_ACTIVE = {title: 'Уже подключено', message: 'Этот тариф у вас уже действует.'}

/**
 * A request belongs to this domain when it names a subscription price; a missing price or a price
 * of 0 does not count.
 */
const isFor = ({zelkoComfortSubscriptionPrice}: CreatePaymentRequest) => !!zelkoComfortSubscriptionPrice
const choiceOf = (request: CreatePaymentRequest): Choice => ({
  tariffCode: request.zelkoComfortSubscriptionTariffCode,
  periodCode: request.zelkoComfortSubscriptionPeriodCode,
})

export const domain: CreateDomain = world => {
  const states = world.use(createComfortStates)
  const sales = world.use(createSales)
  const savedMethods = world.use(createSavedMethods)
  const payments = world.use(createPayments)
  /** What each session was last told of the price of its renewal: the request to pay it names none. */
  const shownPrices = new Map<string, number>()

  function record(caller: Caller): KePrepComfortSubscription {
    const {grid, subscription} = states.of(caller.account.id)
    // An empty grid means the account is offered nothing, so the rest of the record is left out.
    if (grid.length === 0) return {isActive: false}
    const site = siteOf(caller)
    const icon = offerPicture(site, 'badge', 'diamondSolid')
    const entryPoint = {
      text: 'Комфорт',
      action: 'OPEN_COMFORT_SUB_SCREEN',
      icon,
      color: '#6f4bf2',
      background: 'STARS',
    }
    const ledger = world.use(createLedger)
    const {id} = caller.account
    // A subscriber gets the active screen with statistics, anyone else the offer screen; the two
    // never come together.
    const screens = subscription
      ? {
          activeScreen: activeScreen(grid, subscription, site, ledger.balance(id)),
          statistics: statisticsOf(subscription, ledger.entries(id)),
        }
      : {screen: offerScreen(grid, site)}
    return {isActive: !!subscription, canBuy: true, entryPoint, ...screens}
  }

  // Without a variant the offer carries a price of 0 and the NOT_ON_SALE refusal, which replaces
  // any refusal passed in.
  const offerOf = (variant: Variant | undefined, refusal?: Refused): Offer => ({
    price: {
      kind: 'subscription',
      subject: variant && `Тариф «${titleOf(variant)}»`,
      money: variant?.price ?? 0,
    },
    refusal: variant ? refusal : NOT_ON_SALE,
    isFor,
  })

  /** A first purchase or a change of the tariff. */
  function orderedBy({tariffCode, periodCode}: Choice, {account}: Caller) {
    const {grid, subscription} = states.of(account.id)
    // Tariff and period must both match, so moving from a month to a year of the same tariff is a
    // change and not ALREADY_ACTIVE.
    const isChosen = (other?: Variant) => other?.code === tariffCode && other?.periodCode === periodCode
    const variant = grid.find(isChosen)
    return {variant, offer: offerOf(variant, isChosen(subscription?.variant) ? ALREADY_ACTIVE : undefined)}
  }

  function sell(order: Choice & Paying, caller: Caller) {
    const {variant, offer} = orderedBy(order, caller)
    const refused = sales.take(caller.account.id, offer, order)
    // The answer for a missing variant holds even if `take` reports no refusal, so nothing below
    // runs without one.
    if (refused || !variant) return notBought(refused ?? NOT_ON_SALE)
    const state = states.of(caller.account.id)
    const bought = newSubscription(variant)
    // The order of the spreads matters. Defaults come first, then the existing subscription, so
    // its payment method and switches outlive a change of tariff; the variant and the date are set
    // last. The new period runs from now: a subscriber with 18 days left who buys a month is paid
    // for 30 days.
    state.subscription = {...bought, ...state.subscription, variant, paidUntil: bought.paidUntil}
    return {
      success: true,
      title: `Тариф «${titleOf(variant)}» подключён`,
      description: `Он оплачен до ${dayOf(bought.paidUntil)}.`,
    }
  }

  // Writes into the stored object itself, so a field given as undefined overwrites the old value.
  // This is how a stale `paymentId` goes away on a switch to the balance.
  function change({account}: Caller, fields: Partial<Subscription>) {
    const {subscription} = states.of(account.id)
    if (!subscription) return NOT_SUBSCRIBED
    Object.assign(subscription, fields)
    return {success: true}
  }

  /** The card or bank account that the last payment of one rouble has bound. */
  function newlyBoundId(accountId: string, paymentType: Subscription['paymentType']) {
    // Comparing `!!saveSBP` with this flag splits the bindings in two: a request without `saveSBP`
    // is a card's. The last binding of the right kind decides, whatever its state, so a newer
    // unfinished one outweighs an older paid one.
    const isSbp = paymentType === 'SBP'
    const binding = payments
      .of(accountId)
      .findLast(({request}) => !!request.isZelkoComfortPaymentMethod && !!request.saveSBP === isSbp)
    // "spent" when it is asked for again, since the answer was lost.
    if (binding?.state !== 'paid' && binding?.state !== 'spent') return undefined
    binding.state = 'spent'
    const {cards, sbp} = savedMethods.of(accountId)
    // Takes the last saved entry of the kind as the one just bound, and gives undefined when the
    // list is empty.
    return (isSbp ? sbp.at(-1)?.savedPaymentId : cards.at(-1)?.cardId)?.toString()
  }

  world.use(createMe).addProfileFields({
    kePrepComfortSubscription(_arguments, caller) {
      const comfort = record(caller)
      return {
        ...comfort,
        // Being a function, it runs when the query asks for `activeScreen`, so the price is noted
        // for a session that requested the screen and not for each read of the record. With no
        // subscription it notes 0.
        activeScreen() {
          shownPrices.set(caller.token, states.of(caller.account.id).subscription?.variant.price ?? 0)
          return comfort.activeScreen
        },
        insurancePolicy: ({code}: {code?: string}) =>
          policyOf(code, caller.account, states.of(caller.account.id).subscription),
      }
    },
  })

  world.use(createBalanceScreen).addBlocks(caller => {
    const {grid, subscription} = states.of(caller.account.id)
    // The block is still returned, but empty, for an account that is offered nothing.
    if (grid.length === 0) return {comfortSubscription: {}}
    const state = subscription
      ? {
          statusText: statusText(subscription),
          statusColor: isOverdue(subscription) ? 'error500' : 'success500',
        }
      : {discountLabel: `до −${BID_DISCOUNTS.max} %`}
    const icon = offerPicture(siteOf(caller), 'badge', 'diamondSolid')
    const isStandard = subscription?.variant.code === 'zelko_standard'
    return {
      comfortSubscription: {
        icon,
        title: isStandard ? 'Стандарт' : 'Комфорт',
        description: isStandard
          ? 'Заказы без конкуренции, работы застрахованы'
          : 'Отклики дешевле, работы застрахованы',
        ...state,
      },
    }
  })

  // Lets `payments` recognise requests for this subscription, price them by the same rules as
  // `sell`, and complete them once paid.
  payments.addPurchase({
    isFor,
    offerOf: (request, caller) => orderedBy(choiceOf(request), caller).offer,
    onPaidAtOnce(request, caller) {
      const price = request.zelkoComfortSubscriptionPrice
      const answer = sell({...choiceOf(request), price, checkTransaction: true}, caller)
      // Matches `payInfo` against the saved cards: 'card-7' picks the card whose id is 7. Other
      // ways of paying find none and leave the renewal method as it was.
      const card = savedMethods
        .of(caller.account.id)
        .cards.find(({cardId}) => request.payInfo === `card-${cardId}`)
      // The card that was chosen pays the renewals too.
      if (answer.success && card) change(caller, {paymentType: 'BANK_CARD', paymentId: String(card.cardId)})
      return answer
    },
  })

  return {
    mutation: {
      buyKePrepComfortSubscription: sell,
      changeKePrepComfortSubscriptionTariff: sell,
      prolongateKePrepComfortSubscription(_arguments, caller) {
        const {subscription} = states.of(caller.account.id)
        // A session that was never shown the active screen asks with a price of 0.
        const price = shownPrices.get(caller.token) ?? 0
        // What has been renewed meanwhile, as on another phone, isn't paid for twice.
        if (!subscription || !isOverdue(subscription)) return {success: false}
        // `take` returns a value when it refuses, so a truthy result stops the renewal before the
        // date moves.
        if (sales.take(caller.account.id, offerOf(subscription.variant), {price})) return {success: false}
        // The new period counts from now and not from the missed date, so a month renewed a day
        // late still gives 30 full days.
        return change(caller, {paidUntil: Date.now() + lengthOf(subscription.variant)})
      },
      setKePrepComfortSubscriptionAutobill: ({isActive}, caller) => change(caller, {renews: isActive}),
      setPrepPromotionListingToggle: ({checked}, caller) => change(caller, {promotes: checked}),
      setKePrepComfortSubscriptionPaymentType({paymentType, paymentId: chosenId}, caller) {
        const isBalance = paymentType === 'BALANCE'
        // An id sent by the caller wins. Without one the id comes from the latest binding payment,
        // and that lookup also marks the payment as spent.
        const paymentId = isBalance ? undefined : (chosenId ?? newlyBoundId(caller.account.id, paymentType))
        // Leaves the old method in place when a card or bank account has no id to pay with.
        if (!isBalance && !paymentId) return NOT_BOUND
        const saved = change(caller, {paymentType, paymentId})
        return saved.success ? {...saved, successMessage: 'Способ оплаты сохранён'} : saved
      },
    },
  }
}
