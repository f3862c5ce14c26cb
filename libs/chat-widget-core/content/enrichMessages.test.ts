/*
 * Checks the order of an enriched list and the direction given to each author, on records from the
 * factories and with the core's options merged as a host would get them.
 */
import {createChatUser, createMessage} from '../records/factories'
import type {ChatMessage} from '../records/records'
import {mergeCoreOptions} from '../scope/options'
import {enrichMessages} from './enrichMessages'

const me = createChatUser({extUserType: 'PROFILE'})
const at = (minute: number, _id: string, more?: Partial<ChatMessage>) =>
  createMessage({_id, dateCreated: `2026-03-05T10:0${minute}:00Z`, ...more})

test('the list goes by time and then by id, with failed messages in place and stubs last', () => {
  // Ids 9 and 10 share a minute and must compare as numbers, since as strings "10" would come
  // first. The stub is the oldest by time and still goes last.
  const messages = [
    at(0, 'stub', {$state: 'send'}),
    at(1, '10'),
    at(1, '9'),
    at(3, '11'),
    at(3, '12', {isHiddenDeleted: true}),
    at(2, 'failed', {$state: 'error'}),
  ]
  const list = enrichMessages(messages, me, mergeCoreOptions().behaviour)
  expect(list.map(({_id}) => _id)).toEqual(['9', '10', 'failed', '11', 'stub'])
})

test.each([
  [{}, ['outbound', 'system', 'inbound']],
  [{system: []}, ['outbound', 'inbound', 'inbound']],
])('with the mapping %j the specialist, a bot and a client are %j', ($typeMapping, types) => {
  const messages = [me, createChatUser({extUserType: 'BOT'}), createChatUser()].map((author, id) =>
    at(0, `${id}`, {author}),
  )
  const {behaviour} = mergeCoreOptions({behaviour: {$typeMapping}})
  expect(enrichMessages(messages, me, behaviour).map(({$type}) => $type)).toEqual(types)
})
