/*
 * Runs `toPortfolioBlocks` on small answers and joins the ids of the resulting photos, so 'cab'
 * means c, then a, then b.
 */
import {toPortfolioBlocks} from './portfolioBlocks'

const file = (_id: string, status: string, timestamp?: number, type = 'image') => ({
  _id,
  status,
  type,
  created: timestamp ? {timestamp} : null,
})

// In the second case a has no time, so it equals b and keeps its place before it.
test.each([
  [
    'new ones first, then the later',
    [file('a', 'NEW', 9), file('b', 'APPROVED', 11), file('c', 'NEW', 10)],
    'cab',
  ],
  [
    'without a time only the status decides',
    [file('a', 'APPROVED'), file('b', 'APPROVED', 5), file('c', 'NEW')],
    'cab',
  ],
  ['videos and gaps are dropped', [file('a', 'NEW', 1, 'video'), null, file('b', 'REJECTED', 1)], 'b'],
])('the order of photos: %s', (_, prepPortfolioPfiles, order) => {
  const [, photos] = toPortfolioBlocks({prepPortfolioPfiles})
  expect(photos.details.map(({_id}) => _id).join('')).toBe(order)
})
