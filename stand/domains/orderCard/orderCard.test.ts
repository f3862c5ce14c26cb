/*
 * Checks that one specialist is told the same about an order wherever it shows: on the board's
 * row, on the card and in the bid. Each test creates a world of its own and reads it through the
 * functions that build the real answers. The last one also checks that a client's reviews don't
 * depend on how many orders there are.
 */
import {SAMPLE_ACCOUNTS} from '../../accounts'
import {createWorld} from '../../world'
import {createOrders} from '../board/createOrders'
import type {Order} from '../board/order'
import {toSnippet} from '../board/snippet'
import {viewerOf} from '../board/viewer'
import {createOffers} from '../orderOffers/createOffers'
import {clientsConditions, createConfirmedConditions} from '../standard/conditions'
import {clientOf} from './client'
import {orderIdOf} from './orderKinds'
import {orderRecordOf} from './orderRecord'

test('every order has a card that agrees with its row', () => {
  const world = createWorld(() => {})
  const caller = {account: SAMPLE_ACCOUNTS.marina, token: '', headers: {host: 'localhost'}}

  for (const order of world.use(createOrders).all()) {
    const row = toSnippet(order, viewerOf(world, caller))
    const {id, subjects, full_view: card} = orderRecordOf(world, order, caller)
    // Gives undefined for a param that the card leaves out, which toEqual treats like a field that
    // the row doesn't have.
    const param = (wanted: string) => card?.params?.find(({code}) => code === wanted)
    // An order without photos has no ofiles param, hence the 0, which has to match the length of
    // the row's empty list.
    expect({
      id,
      subjects,
      client: card?.klfio,
      status: card?.status?.s4status,
      description: param('aim')?.txt,
      photos: param('ofiles')?.details?.before?.length ?? 0,
      price: card?.tags?.find(({type}) => type === 'PRICE')?.text,
    }).toEqual({
      id: row.id,
      subjects: row.title,
      client: row.clientInfo?.name,
      status: row.status?.text,
      description: row.description,
      photos: row.images?.length,
      // Terms that were sent have a price of their own.
      price: world.use(createOffers).onOrder(caller.account.id, order.id)
        ? expect.any(String)
        : row.price && expect.stringContaining(`${row.price.value} ${row.price.suffix}`),
    })
  }
})

test('the terms that the client has name the price on the row, on the card and in the bid', () => {
  const world = createWorld(() => {})
  const caller = {account: SAMPLE_ACCOUNTS.vera, token: '', headers: {host: 'localhost'}}
  const order = world.use(createOrders).byId(orderIdOf('standard')) as Order
  const terms = {...clientsConditions(), price: 5600}
  // The key is the account's ID and the order's ID with a space between them. The terms have to be
  // set before the row and the card are built, since both are worked out from them.
  world.use(createConfirmedConditions).set(`${caller.account.id} ${order.id}`, terms)

  expect(toSnippet(order, viewerOf(world, caller)).price).toEqual({value: '5\u00a0600', suffix: '₽'})
  const card = orderRecordOf(world, order, caller).full_view
  // The whole list is compared, so a price named by the client may not stand beside the agreed
  // one.
  expect(card?.tags?.filter(({type}) => type === 'PRICE')).toEqual([{text: '5\u00a0600 ₽', type: 'PRICE'}])
  // The bid holds the bare number, 5600, while the row and the tag group its digits with a
  // no-break space.
  expect(card?.bidForms?.zayavka?.bidSlideData?.elements).toContainEqual(
    expect.objectContaining({label: 'Цена по тарифу', value: '5600'}),
  )
})

test('what is told of a client stays when orders come, or come again', () => {
  const world = createWorld(() => {})
  const caller = {account: SAMPLE_ACCOUNTS.polina, token: '', headers: {host: 'localhost'}}
  const orders = world.use(createOrders)
  // A copy, so that the 40 orders published below can't join the list that is compared.
  const known = [...orders.all()]
  const told = () => known.map(({id}) => clientOf(world, orders.byId(id) as Order, caller).reviews)

  const before = told()
  orders.publish(40)
  expect(told()).toEqual(before)
})
