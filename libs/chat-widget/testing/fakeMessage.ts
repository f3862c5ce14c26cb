/*
 * Builds chat messages for tests: a delivered one from the client whose text carries the given id,
 * with the caller's changes spread last so that they win.
 */
import {createStubMessage, type EnrichedMessage} from '~/libs/chat-widget-core'

export const CLIENT = {_id: 'client', extUserId: '1', extUserType: 'CLIENT'} as const
export const SPECIALIST = {_id: 'me', extUserId: '2', extUserType: 'PROFILE'} as const

/** A delivered message of the client. */
export const fakeMessage = (id: string, changes: Partial<EnrichedMessage> = {}) =>
  ({
    ...createStubMessage({$key: id, $type: 'inbound', author: CLIENT, text: `Сообщение ${id}`}),
    ...changes,
  }) as EnrichedMessage
