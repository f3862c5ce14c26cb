import {uiKitColorEnumToAvailableColorName} from './kitNames'

test.each([
  ['SUCCESS_500', 'success500'],
  ['TEXT__PRIMARY', 'textPrimary'],
  ['', ''],
])('the server\'s colour "%s" is the kit\'s "%s"', (serverName, kitName) => {
  expect(uiKitColorEnumToAvailableColorName(serverName)).toBe(kitName)
})
