import {createChatUser, createMessage} from '../records/factories'
import {parseMessages} from '../records/parseMessages'
import type {ChatMessage} from '../records/records'
import {mergeCoreOptions} from '../scope/options'
import {enrichMessages} from './enrichMessages'

const me = createChatUser({extUserType: 'PROFILE'})
const at = (minute: number, _id: string, more?: Partial<ChatMessage>) =>
  createMessage({_id, dateCreated: `2026-03-05T10:0${minute}:00Z`, ...more})

test('the list goes by time and then by id, with failed messages in place and stubs last', () => {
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

test('what the server sends incomplete is dropped, and the rest stays', () => {
  const file = {host: 'h', original: '/p'}
  const parsed = parseMessages([
    {__typename: 'TextMessage', _id: '1', author: {...me, extUserId: ''}},
    {__typename: 'VoiceMessage', _id: '2', author: me},
    null,
    {
      __typename: 'ImageMessage',
      _id: '3',
      author: me,
      replyTo: {_id: '1'},
      oFiles: [{...file, _id: 'o', width: 0}, file],
      iFiles: [{...file, _id: 'i'}],
    },
  ])
  expect(parsed).toMatchObject([
    {
      $key: '3',
      caption: '',
      replyTo: null,
      images: [
        {$key: '3-i-image', width: null, previewUrl: 'https://h/p-ppage300.jpg'},
        {_id: 'o', width: 0},
      ],
    },
  ])
})
