/*
 * Checks two pure rules of the canvas: which messages are marked as read once some have been seen,
 * and whose new message makes the list follow.
 */
import {CLIENT, fakeMessage, SPECIALIST} from '../testing/fakeMessage'
import {pullsListDown} from './pullsListDown'
import {planReadMarks} from './readMarks'

test('the unread messages above a seen one are read with it, and those below are not', () => {
  const unread = (id: string) => fakeMessage(id, {isUnread: true})
  // Newest first, against the order of `messages`, to show that the ids are sorted.
  const seen = [unread('14'), unread('13')]
  const messages = [
    fakeMessage('10'),
    unread('11'),
    {...unread('12'), author: SPECIALIST},
    ...[...seen].reverse(),
    unread('15'),
  ]
  // The lowest seen message is 14, so 11 and 12 are added. 15 lies below it and stays unread.
  expect(planReadMarks(seen, messages).markedIds).toEqual(['13', '14', '11', '12'])
  // An id that isn't in the list has no position, so nothing is added above it.
  expect(planReadMarks([unread('gone')], messages).markedIds).toEqual(['gone'])
  // A quick scroll has skipped what lies between.
  expect(planReadMarks([unread('11'), unread('14')], messages).markedIds).toEqual(['11', '14', '12', '13'])
})

type Exceptions = Parameters<typeof pullsListDown>[2]

test.each<[Exceptions, boolean, boolean]>([
  [['currentUser'], true, false],
  [['CLIENT'], false, true],
  ['none', true, true],
  ['all', false, false],
])("except %j, the client's message pulls the list: %s, one's own: %s", (exceptions, ofClient, own) => {
  // The specialist is the current user here, so `currentUser` holds back the second author and
  // `CLIENT` the first.
  expect([CLIENT, SPECIALIST].map(author => pullsListDown(author, SPECIALIST._id, exceptions))).toEqual([
    ofClient,
    own,
  ])
})
