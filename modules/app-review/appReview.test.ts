/*
 * Runs canShowReviewBanner over a table of bid counts and stored records. The ages lie on both
 * sides of the limits of one, two and three weeks.
 */
import {APP_VER} from '@vandro/ke-common/release/versions'
import {MILLISECONDS_IN_DAY} from '@vandro/utils'
import {type AppReview, canShowReviewBanner, NEVER_ASKED} from './appReview'

/**
 * The version defaults to the running one, so the third week of waiting applies just to rows that
 * name an older version.
 */
const asked = (daysAgo: number, type: AppReview['type'], version = APP_VER) => ({
  // An hour more, for the weeks in which the clocks change.
  date: new Date(Date.now() - (daysAgo + 1 / 24) * MILLISECONDS_IN_DAY).toISOString(),
  type,
  lastAppVersionBannerShown: version,
})

test.each<[string, number, Partial<AppReview>, boolean]>([
  ['two bids are too few', 2, {}, false],
  ['the third bid asks', 3, {}, true],
  ['six days after the first asking', 3, asked(6, 'INITIAL'), false],
  ['a week after it', 3, asked(7, 'INITIAL'), true],
  ['13 days after a good reaction', 3, asked(13, 'POSITIVE'), false],
  ['two weeks after it', 3, asked(14, 'POSITIVE'), true],
  ['two weeks after a bad one on this version', 3, asked(14, 'NEGATIVE'), true],
  ['20 days after a bad one on an older version', 3, asked(20, 'NEGATIVE', '1.149.0'), false],
  ['three weeks after it', 3, asked(21, 'NEGATIVE', '1.149.0'), true],
  ['never once the store was opened', 9, {applicationStoreOpened: true}, false],
])('%s', (_, bidsCount, review, isDue) => {
  // Laid over NEVER_ASKED, so a row gives no more than the fields that matter to it.
  expect(canShowReviewBanner({bidsCount, appReview: {...NEVER_ASKED, ...review}})).toBe(isDue)
})
