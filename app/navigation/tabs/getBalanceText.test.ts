import {getBalanceText} from './getBalanceText'

test.each([
  [undefined, 'Баланс'],
  [{currencyString: '₽'}, 'Баланс'],
  [{balance: 0, currencyString: '₽'}, '0 ₽'],
  [{balance: 12345.67, currencyString: '₽', currency: 'руб.'}, '12345 ₽'],
  [{balance: 123456, currencyString: '₽'}, 'Баланс'],
  [{balance: -12.5, currencyString: '', currency: 'руб.'}, '-13 руб.'],
  [{balance: -12345.5, currencyString: '₽'}, 'Баланс'],
])('with room for five digits, or for a minus and four, %j reads "%s"', (profile, text) => {
  expect(getBalanceText(profile, 5)).toBe(text)
})

test('without a limit any amount is shown', () => {
  expect(getBalanceText({balance: 1234567, currencyString: '₽'})).toBe('1234567 ₽')
})
