/*
 * Checks `countShow` on both sides of its pauses. Exactly one hour is still too early, because the
 * comparison is strict.
 */
import {countShow} from './bannerShowRule'

const HOUR = 3_600_000
const NOW = 1000 * HOUR

test.each([
  ['waits for an hour after the last show', 3, 1, null],
  ['shows a little later', 3, 1.01, {showCounter: 4, lastShowTimestamp: NOW, startCounterTimestamp: 5}],
  ['waits for a week after the tenth', 10, 6 * 24, null],
  [
    'counts anew after that week',
    10,
    7 * 24 + 1,
    {showCounter: 1, lastShowTimestamp: NOW, startCounterTimestamp: NOW},
  ],
])('the banner %s', (_when, showCounter, hoursAgo, next) => {
  // The 5 tells the branches apart: it survives within a count and becomes `NOW` in a new one.
  const record = {showCounter, lastShowTimestamp: NOW - hoursAgo * HOUR, startCounterTimestamp: 5}
  expect(countShow(record, NOW)).toEqual(next)
})
