/*
 * Checks with one mixed list that incomplete messages, quotes and files are dropped without losing
 * the whole message around them.
 */
import {createChatUser} from './factories'
import {parseMessages} from './parseMessages'

const me = createChatUser({extUserType: 'PROFILE'})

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
  // toMatchObject also compares array lengths, so this proves that the other three entries are
  // gone. The iFiles picture comes first although it is given last.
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
