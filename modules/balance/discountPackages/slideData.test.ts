/*
 * Pins down how prices are written, thin and non-breaking spaces included, and which package is
 * chosen at first.
 */
import {formatPrice, preselectedPrice} from './slideData'

// 999 and 1000 lie on either side of the first separator.
test.each([
  [999, '999\u00a0₽'],
  [1000, '1\u202f000\u00a0₽'],
  [12050, '12\u202f050\u00a0₽'],
  [1234567, '1234\u202f567\u00a0₽'],
])('%d is written %s', (price, text) => {
  expect(formatPrice(price, '₽')).toBe(text)
})

// An even count takes the upper of the two middle ones.
test.each([
  [[], undefined],
  [[990], 990],
  [[990, 1490], 1490],
  [[990, 1490, 1990, 2990, 4990], 1990],
])('of the packages %j, %s is chosen at first', (prices, chosen) => {
  const discounts = prices.map(price => ({price, size: '', periodText: ''}))
  const mainScreenData = {title: '', subtitle: '', currencySymbol: '', continueButtonText: '', discounts}
  expect(preselectedPrice({mainScreenData})).toBe(chosen)
})
