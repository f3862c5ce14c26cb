/*
 * Checks how messages are split into days and author groups, and which margins a row gets for its
 * place in them. Messages go in oldest first and come out newest first, so index 0 is the lowest
 * message on screen.
 */
import {fakeMessage, SPECIALIST} from '../testing/fakeMessage'
import {getMessageSpacing} from './rowStyles'
import {groupMessagesByDateForVirtualized, placeInGroup} from './sections'

/**
 * Months count from zero, so 2 is March. Half past eleven at night in local time falls on the next
 * UTC day west of Greenwich, so grouping by the UTC date would fail there.
 */
const on = (day: number, id: string) =>
  fakeMessage(id, {dateCreated: new Date(2026, 2, day, 23, 30).toISOString()})

test('days and their messages stand newest first, and a late message joins its own day', () => {
  const sections = groupMessagesByDateForVirtualized([on(3, 'a'), on(3, 'b'), on(4, 'c'), on(3, 'sending')])
  expect(sections.map(({key, data}) => [key, data.map(({_id}) => _id)])).toEqual([
    ['2026-03-04', ['c']],
    ['2026-03-03', ['sending', 'b', 'a']],
  ])
})

test("a group ends with its author's run, and where the host says so", () => {
  const day = [fakeMessage('4', {author: SPECIALIST}), fakeMessage('3'), fakeMessage('2'), fakeMessage('1')]
  const edges = (startsGroup?: () => boolean) =>
    day.map((_, index) => {
      const {isFirstInGroup, isLastInGroup} = placeInGroup(day, index, startsGroup)
      return `${isFirstInGroup ? 'first' : ''}${isLastInGroup ? 'last' : ''}`
    })
  // Message 3 is last because its newer neighbour, 4, has another author, and not first because 2
  // shares its own.
  expect(edges()).toEqual(['firstlast', 'last', '', 'first'])
  expect(edges(() => true)).toEqual(Array(4).fill('firstlast'))
})

test.each([
  [{type: 'inbound', isFirstInGroup: true}, {marginBottom: 8}],
  [
    {type: 'outbound', hasReactions: true},
    {marginBottom: 4, marginTop: 10},
  ],
  [{type: 'outbound', hasReactions: true, isLastInGroup: true}, {marginBottom: 4}],
  [
    {type: 'system', isLastInGroup: true},
    {marginBottom: 24, marginTop: 16},
  ],
] as const)('the row %j keeps %j', (row, margins) => {
  expect(
    getMessageSpacing({isFirstInGroup: false, isLastInGroup: false, hasReactions: false, ...row}),
  ).toEqual(margins)
})
