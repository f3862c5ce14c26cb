/*
 * Lists navigation stacks from the bottom up and checks that only the screen directly under the
 * card counts, with the order's id given as a number or as a string.
 */
import {isOverOwnChat} from './isOverOwnChat'

/**
 * The name serves as the key, which works while no stack here repeats a name.
 */
const route = (name: string, orderId: string | number) => ({key: name, name, params: {orderId}})
const card = route('orderDetailsScreen', '7')

test.each([
  ['its own chat', [route('chat', 7), card], true],
  ['its own chat from the list', [route('ordersChat', '7'), card], true],
  ["another client's chat", [route('chat', 8), card], false],
  ['its own bid form over its chat', [route('chat', 7), route('bidOrderScreen', '7'), card], false],
  ['nothing, with its chat above', [card, route('chat', 7)], false],
  ['nothing, since it has closed', [route('chat', 7), route('ordersChat', 7)], false],
])('a card over %s', (_, routes, expected) => expect(isOverOwnChat(routes, card.key, '7')).toBe(expected))
