/*
 * Checks how messenger data becomes the cards of the list. `dataOf` sends fake edges through the
 * entity's own `gotMessengers` and `messengersByRelType`, so the cards are built from data in the
 * store's shape and not from a hand-made copy. The tables cover what a single card shows; the last
 * two tests cover which objects survive a second run, on which the list's redrawing and paging
 * depend.
 */
import {
  emptyMessengersData,
  gotMessengers,
  type MessengerEdge,
  messengersByRelType,
} from '~/entities/messenger'
import {fakeChat, fakeEdge, fakeMessage} from '~/entities/messenger/testing/fakeMessenger'
import {createCardItems} from './cardItems'

const dataOf = (...edges: MessengerEdge[]) =>
  messengersByRelType({}, gotMessengers('ORDER', edges, {})).ORDER ?? emptyMessengersData()

/**
 * A single chat, of the client type unless told otherwise. The type decides whose reading counts
 * and whether the card has an avatar.
 */
const endingIn = (message: Parameters<typeof fakeMessage>[1], type = 'MSNGR_PREP_CLIENT') => [
  fakeChat({type, lastMessage: fakeMessage(5, message)}),
]

/**
 * A message is the specialist's own when its author's id equals that of the chat's `currentUser`;
 * `readers` are the roles that have read it.
 */
const own = (...readers: string[]) => ({author: {_id: 'me'}, whoRead: readers.map(userType => ({userType}))})
const admin = {author: {userMsngrEnrich: {userType: 'ADMIN', userTypeName: 'Поддержка', name: 'Ольга'}}}
/**
 * `extUserId` is what ties a status to the client: the client's account id, or 'session' with the
 * order's number, as in 'session7' for order 7.
 */
const online = (extUserId: string) => [{_id: 'u', extUserId, status: 'ONLINE'}]

// `toMatchObject` compares only the fields a row names. In the row about the highest id, '10' has
// to be read as a number, for as a string it would sort before '5'.
test.each([
  [
    'a text in one line',
    endingIn({text: ' Добрый\n день '}),
    {message: 'Добрый день', updateDate: '5 мар 2020', unreadStatus: null},
  ],
  [
    'a deleted message of support',
    endingIn({...admin, isDeleted: true}),
    {message: 'Поддержка Ольга: Сообщение удалено'},
  ],
  [
    'a nameless author of support',
    endingIn({author: {userMsngrEnrich: {userType: 'ADMIN', userTypeName: 'Поддержка', name: null}}}),
    {message: 'Поддержка: Сообщение 5'},
  ],
  ['a photo', endingIn({__typename: 'ImageMessage', caption: ''}), {message: 'Фото'}],
  ['a caption', endingIn({__typename: 'ImageMessage', caption: 'кран'}), {message: 'Фото: кран'}],
  ['an own message that the client has not read', endingIn(own('PROFILE', 'ADMIN')), {unreadStatus: false}],
  ['an own message that the client has read', endingIn(own('SESSION')), {unreadStatus: true}],
  [
    'an own message that support has read',
    endingIn(own('ADMIN'), 'MSNGR_ADMIN_PREP'),
    {unreadStatus: true, avatarImage: undefined},
  ],
  [
    'the message with the highest id of all chats',
    [...endingIn({}), fakeChat({_id: '2', lastMessage: fakeMessage(4, {_id: '10'})})],
    {message: 'Сообщение 4'},
  ],
  [
    'a client without an account online',
    [fakeChat({users: online('session7')})],
    {online: true, avatarImage: {uri: expect.stringMatching(/:\/\/order$/)}},
  ],
  [
    'a client online in a list that names him only among the users',
    [fakeChat({users: online('55').map(user => ({...user, extUserType: 'CLIENT'}))})],
    {online: true},
  ],
  ['no client online while it is somebody else', [fakeChat({users: online('55')})], {online: false}],
  [
    'a client online, with a picture',
    [fakeChat({users: online('55'), msngrEnrich: {userId: '55', avatars: {default: '//client'}}})],
    {online: true, avatarImage: {uri: expect.stringMatching(/:\/\/client$/)}},
  ],
])('a card shows %s', (_, chats, shown) => {
  // The order's own picture is the fallback: '//client' wins over '//order', and a card without a
  // client chat gets neither.
  const data = dataOf(fakeEdge('7', chats, {listView: {avatars: {default: '//order'}}}))
  expect(createCardItems(data)[0]).toMatchObject(shown)
})

// A missing `orderClient` counts as confirmed, while null means that there is no client to ask and
// gives undefined, for which the card shows its notice.
test.each([
  [{orderClient: {isVerifiedPhone: true}}, true],
  [{orderClient: {isVerifiedPhone: false}}, false],
  [{orderClient: null}, undefined],
  [{}, true],
])('of the client of %j a card says that the number is confirmed: %s', (order, isVerified) => {
  expect(createCardItems(dataOf(fakeEdge('7', [], order)))[0]?.isVerified).toBe(isVerified)
})

test('only a card that shows something else gets a new object', () => {
  // A function, so that the two runs get equal but distinct nested objects. Compared by reference,
  // these would make an unchanged card look new.
  const order = () => ({
    listView: {
      status: {s4status: 'В работе'},
      tml_payment_status: {message: 'Оплачен'},
      avatars: {default: '//a'},
    },
  })
  const before = createCardItems(
    dataOf(fakeEdge('1', endingIn({}), order()), fakeEdge('2', endingIn({}), order())),
  )
  // The orders swap places and only order 2 gets a new text. Cards are matched by order id, so
  // order 1 must keep its object though it moves from place 0 to place 1.
  const now = createCardItems(
    dataOf(fakeEdge('2', endingIn({text: 'Новое'}), order()), fakeEdge('1', endingIn({}), order())),
    before,
  )

  expect(now[1]).toBe(before[0])
  expect(now[0]).toMatchObject({orderId: 2, message: 'Новое'})
})

test('a page that brings nothing new leaves the very same rows, so that the list does not ask for it again', () => {
  const before = createCardItems(dataOf(fakeEdge('1'), fakeEdge('2')))

  // `toBe` on the array itself: equal cards in a new array would still be new rows to the list.
  expect(createCardItems(dataOf(fakeEdge('1'), fakeEdge('2')), before)).toBe(before)
  // The one card left equals the old first one, so only the comparison of lengths keeps the old
  // array of two from coming back.
  expect(createCardItems(dataOf(fakeEdge('1')), before)).toHaveLength(1)
})
