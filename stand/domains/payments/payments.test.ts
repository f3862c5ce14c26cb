import type {CreatePaymentRequest} from '~/entities/payment/paymentRecords'
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createLedger} from '../../ledger/createLedger'
import {createWorld} from '../../world'
import {domain} from '.'
import {createPayments} from './createPayments'

const {andrey} = SAMPLE_ACCOUNTS
const caller = {account: andrey, token: '', headers: {host: 'stand'}}
const isBid = ({claimOrder}: CreatePaymentRequest) => !!claimOrder

async function setUp() {
  const world = createWorld(() => {})
  const {mobile, routes} = domain(world)
  const answer = await mobile?.createPayment?.(
    {payInfo: 'newCardCanSave', amount: {value: '190'}, claimOrder: true},
    caller,
  )
  const bank = routes?.find(({method}) => method === 'POST')
  return {
    payments: world.use(createPayments),
    decide: (decision: string) =>
      bank?.answer({
        path: '',
        query: new URLSearchParams(),
        headers: {},
        caller,
        body: Buffer.from(`${answer?.postData}&decision=${decision}`),
      }),
    buy: (money: number) => world.use(createPayments).chargeCompleted(andrey.id, isBid, {kind: 'bid', money}),
    moves: () =>
      world
        .use(createLedger)
        .newEntries(andrey.id)
        .map(({money}) => money),
  }
}

afterEach(() => jest.useRealTimers())

test('a page pays once, and its money buys once, only after it has come and only what it covers', async () => {
  jest.useFakeTimers()
  const {payments, decide, buy, moves} = await setUp()
  payments.settings.bankDelay = 5000
  await decide('pay')
  await decide('pay')
  expect(buy(190)).toBe(false)

  jest.runAllTimers()
  expect([buy(200), buy(190), buy(190)]).toEqual([false, true, false])
  expect(moves()).toEqual([190, -190])
})

test('a cancelled page can no longer be paid', async () => {
  const {decide, buy, moves} = await setUp()
  await decide('cancel')
  await decide('pay')
  expect([buy(190), moves()]).toEqual([false, []])
})
