import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {dealOrderIdOf} from '../messenger/sampleDeals'
import {domain} from '.'
import {createOffers} from './createOffers'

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
