/*
 * Checks how the subscription gets paid: which payment method a renewal accepts, that an overdue
 * renewal takes money once, and that a card used for buying becomes the renewal method. Each test
 * builds its own world, so balances, bindings and subscriptions don't leak between them.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createLedger} from '../../ledger/createLedger'
import {createGateway} from '../../transports/graphql'
import {createWorld} from '../../world'
import {createPayments} from '../payments/createPayments'
import {createSavedMethods} from '../payments/createSavedMethods'
import {domain as profile} from '../profile'
import {domain} from '.'
import {createComfortStates} from './createComfortStates'
import {BASIC_MONTH} from './tariffs'

const {maxim} = SAMPLE_ACCOUNTS
const caller = {account: maxim, token: '', headers: {host: 'stand'}}

test('a renewal is paid only by the method that the bank has bound, also when its choice is sent again', () => {
  const world = createWorld(() => {})
  const {mutation} = domain(world)
  const payments = world.use(createPayments)
  // Calls the mutation directly, without the gateway, since no query has to run first.
  const choose = (paymentType: string) =>
    mutation?.setKePrepComfortSubscriptionPaymentType?.({paymentType}, caller)
  const request = {
    payInfo: 'card',
    amount: {value: '1'},
    isZelkoComfortPaymentMethod: true,
    saveCard: true,
  }
  const beginBinding = () => payments.create({caller, request, money: 1, source: ''})
  payments.payOnPage(beginBinding())

  // The paid binding has no `saveSBP`, so it counts as a card's and a choice of SBP finds none.
  expect(choose('SBP')).toMatchObject({success: false})
  expect(choose('BANK_CARD')).toMatchObject({success: true})
  // The answer was lost.
  expect(choose('BANK_CARD')).toMatchObject({success: true})

  // A newer binding that isn't paid hides the earlier one, because the domain looks at the last
  // one of the kind.
  beginBinding()
  expect(choose('BANK_CARD')).toMatchObject({success: false})
})

test('an overdue renewal is paid once', async () => {
  const world = createWorld(() => {})
  const gateway = createGateway([profile(world), domain(world)])
  const ledger = world.use(createLedger)
  ledger.setBalance(maxim.id, 5000)
  // Reading `activeScreen` stores the shown price under the caller's token. Without this query the
  // prolongation would go out with a price of 0.
  await gateway(
    '{me {... on ProfileUser {profile {kePrepComfortSubscription {activeScreen {title}}}}}}',
    {},
    caller,
  )
  const prolong = `mutation {answer: prolongateKePrepComfortSubscription(prepId: "${maxim.id}") {success}}`
  expect(await gateway(prolong, {}, caller)).toMatchObject({data: {answer: {success: true}}})
  // The first call has moved `paidUntil` into the future, so the second finds nothing overdue and
  // the balance drops by 1990 once, to 3010.
  expect(await gateway(prolong, {}, caller)).toMatchObject({data: {answer: {success: false}}})
  expect(ledger.balance(maxim.id)).toBe(5000 - 1990)
})

test('the saved card that has bought a tariff pays its renewals', () => {
  const world = createWorld(() => {})
  // Called for its side effect: it registers the subscription as a purchase with `payments`, which
  // `payAtOnce` below depends on.
  domain(world)
  const {andrey: account} = SAMPLE_ACCOUNTS
  const [card] = world.use(createSavedMethods).of(account.id).cards
  const request = {
    payInfo: `card-${card?.cardId}`,
    amount: {value: String(BASIC_MONTH.price)},
    zelkoComfortSubscriptionPrice: BASIC_MONTH.price,
    zelkoComfortSubscriptionTariffCode: BASIC_MONTH.code,
    zelkoComfortSubscriptionPeriodCode: BASIC_MONTH.periodCode,
  }
  const payments = world.use(createPayments)
  payments.payAtOnce(
    payments.create({caller: {...caller, account}, request, money: BASIC_MONTH.price, source: ''}),
  )
  expect(world.use(createComfortStates).of(account.id).subscription).toMatchObject({
    paymentType: 'BANK_CARD',
    paymentId: String(card?.cardId),
  })
})
