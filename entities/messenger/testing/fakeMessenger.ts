/*
 * Makes small valid records for the tests, with any field open to being overridden. The defaults
 * fit together: messages belong to the chat that `fakeChat` makes, and a greater message id means
 * a later date.
 */
import type {MessengerEdge, MessengerMessage, MessengerOrder, ServerChat} from '../types'

/** Written at as many minutes past ten as its id says, in the chat "1". */
export const fakeMessage = (id: number, fields: Partial<MessengerMessage> = {}): MessengerMessage => ({
  _id: String(id),
  dateCreated: new Date(2020, 2, 5, 10, id).toISOString(),
  containerId: '1',
  text: `Сообщение ${id}`,
  whoRead: [],
  ...fields,
})

export const fakeChat = (fields: Partial<ServerChat> = {}): ServerChat => ({
  _id: '1',
  type: 'MSNGR_PREP_CLIENT',
  currentUser: {_id: 'me'},
  ...fields,
})

/**
 * The order takes the messenger's id unless `order` brings another. No cursor is set.
 */
export const fakeEdge = (
  id: string,
  chats = [fakeChat()],
  order: Partial<MessengerOrder> = {},
): MessengerEdge => ({
  node: {messengerExtId: id, chats, order: {id, name: 'Анна', rkeFilterId: 'open', ...order}},
})
