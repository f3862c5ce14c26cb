import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrders} from '../board/createOrders'
import {domain as orderCard} from '../orderCard'
import {domain} from '.'

const caller = {account: SAMPLE_ACCOUNTS.marina, token: '', headers: {host: 'stand'}}

test('the orders to ask support about begin with the one that was opened last', async () => {
  const world = createWorld(() => {})
  const {mobile} = orderCard(world)
  const {query} = domain(world)
  const [one = '', other = ''] = world
    .use(createOrders)
    .all()
    .map(({id}) => id)
  for (const id of [other, one, other]) await mobile?.getOrder?.({order_id: Number(id)}, caller)
  expect(await query?.prepLastViewedOrders?.({first: 2}, caller)).toMatchObject({
    edges: [{cursor: other}, {cursor: one}],
  })
})
