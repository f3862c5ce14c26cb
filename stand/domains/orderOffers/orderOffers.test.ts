import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {dealOrderIdOf} from '../messenger/sampleDeals'
import {domain} from '.'
import {createOffers} from './createOffers'
import {createPayouts} from './createPayouts'

const caller = {account: SAMPLE_ACCOUNTS.marina, token: '', headers: {host: 'stand'}}

test.each([
  ['plain', true, 'EDIT', '4000'],
  ['safeDeal', false, 'VIEW', '9000'],
] as const)(
  'an offer is changed until the client has paid for it: %s',
  async (kind, success, mode, price) => {
    const world = createWorld(() => {})
    const {query, mutation} = domain(world)
    const orderId = dealOrderIdOf(kind)

    expect(await query?.orderOfferEditModal?.({orderId, source: 'EDIT'}, caller)).toMatchObject({mode})
    const details = [{key: 'PRICE', value: '4000'}]
    expect(await mutation?.setOrderOffer?.({orderId, details}, caller)).toMatchObject({success})
    expect(world.use(createOffers).onOrder(caller.account.id, orderId)?.details).toMatchObject({PRICE: price})
  },
)

test('a card whose linking is sent again after a lost answer is linked once', () => {
  const payouts = createWorld(() => {}).use(createPayouts)
  const linking = payouts.beginLinking('1')
  expect([payouts.endLinking(linking), payouts.endLinking(linking)]).toEqual([true, true])
  expect(payouts.of('1').methods).toHaveLength(1)
  expect(payouts.endLinking('unknown')).toBe(false)
})
