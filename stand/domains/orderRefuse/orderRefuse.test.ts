import {SAMPLE_ACCOUNTS} from '../../accounts'
import {openBoard, snippetsOf} from '../board/boardForTests'
import {domain} from '.'

const REFUSE =
  'mutation ($id: ID!) {answer: orderRefuse(orderId: $id, source: BOARD_QUICKLY, refuseIds: []) {success}}'
const BRING_BACK =
  'mutation ($id: ID!, $me: ID!) {answer: cancelOrderRefuse(orderId: $id, prepId: $me) {success}}'

test('a refused order leaves one board and comes back', async () => {
  const board = openBoard(domain)
  const [order] = snippetsOf(await board.page('marina'))
  const id = order?.id
  const has = async (who: 'marina' | 'polina') =>
    snippetsOf(await board.page(who)).some(item => item.id === id)

  expect(await board.ask('marina', REFUSE, {id})).toEqual({success: true})
  expect([await has('marina'), await has('polina')]).toEqual([false, true])

  expect(await board.ask('marina', BRING_BACK, {id, me: SAMPLE_ACCOUNTS.andrey.id})).toEqual({success: false})
  expect(await has('marina')).toBe(false)
  expect(await board.ask('marina', BRING_BACK, {id, me: SAMPLE_ACCOUNTS.marina.id})).toEqual({success: true})
  expect(await has('marina')).toBe(true)

  expect(await board.ask('marina', REFUSE, {id: '1'})).toEqual({success: false})
})
