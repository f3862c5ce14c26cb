/*
 * Plays a click on a push, a log-out that takes its page away, and the sign-ins that follow, and
 * counts how often each sign-in opens the link again.
 */
import type {AppDispatch} from '@vandro/ke-common/store/types'
import {handleDeepLink} from '~/entities/deep-links'
import {keepLostLink, openLostLink, openPushLink} from './openPushLink'

jest.mock('~/entities/deep-links', () => ({handleDeepLink: jest.fn()}))

const dispatch: AppDispatch = jest.fn()
const opened = () => jest.mocked(handleDeepLink).mock.calls.length
const MINUTE = 60_000

// The last column has one number for each sign-in. In the third case 1002 opens nothing but uses
// the link up, so 1001 gets nothing either.
test.each<[string, {readFor?: number; awayFor?: number; link?: string}, string[], number[]]>([
  ['is back at once', {}, ['1001'], [1]],
  ['signs in twice', {}, ['1001', '1001'], [1, 0]],
  ['comes after somebody else', {}, ['1002', '1001'], [0, 0]],
  ['had read its page for two minutes', {readFor: 2 * MINUTE}, ['1001'], [0]],
  ['had seen a page of the web in the browser', {link: 'https://zelko.example/news'}, ['1001'], [0]],
  ['comes back an hour later', {awayFor: 60 * MINUTE}, ['1001'], [0]],
])(
  'a link that a log-out has taken away, when its profile %s',
  (_, {readFor = 500, awayFor = 0, link = 'kedesk-app://a'}, ids, times) => {
    jest.useFakeTimers()
    openPushLink(link, dispatch)
    jest.advanceTimersByTime(readFor)
    keepLostLink('1001')
    jest.advanceTimersByTime(awayFor)
    // Counts the difference, because openPushLink has already made a call of its own.
    const opens = ids.map(id => {
      const before = opened()
      openLostLink(id, dispatch)
      return opened() - before
    })
    expect(opens).toEqual(times)
  },
)
