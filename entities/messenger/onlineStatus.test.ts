/*
 * Checks the online text at a fixed local time, including the step from 89 to 90 seconds.
 */
import {formatOnlineTimestamp} from './onlineStatus'

const NOW = new Date(2026, 0, 13, 15, 0).getTime()

test.each([
  [true, NOW - 3_600_000, 'В сети'],
  [false, 0, 'Не в сети'],
  [false, NOW - 89_000, 'В сети только что'],
  [false, NOW - 90_000, 'В сети 2 минуты назад'],
  [false, new Date(2026, 0, 12, 18, 5).getTime(), 'В сети вчера в 18:05'],
])('online: %s, last seen at %d: "%s"', (isOnline, lastOnlineTs, text) => {
  jest.useFakeTimers({now: NOW})
  // Turns non-breaking spaces into plain ones, to match the expected texts.
  expect(formatOnlineTimestamp(isOnline, lastOnlineTs).replace(/\s/g, ' ')).toBe(text)
})
