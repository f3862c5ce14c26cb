/*
 * Checks that no message of the sample accounts' chats is older than the order it belongs to.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrders} from '../board/createOrders'
import {createChats} from '../chats/createChats'
import {domain} from '.'

test('nobody has talked about an order before it was left', () => {
  const world = createWorld(() => {})
  domain(world)
  const messengers = Object.values(SAMPLE_ACCOUNTS).flatMap(world.use(createChats).messengersOf)
  const early = messengers.filter(({relValue, chats}) => {
    const leftAt = (world.use(createOrders).byId(relValue)?.updatedAt ?? 0) * 1000
    return chats.some(({messages}) => messages.some(({at}) => at < leftAt))
  })

  // An empty list would pass the check below without testing anything. Comparing names with []
  // makes a failure print the offending chats.
  expect(messengers.length).toBeGreaterThan(50)
  expect(early.map(({account, relValue}) => `${account.name} ${relValue}`)).toEqual([])
})
