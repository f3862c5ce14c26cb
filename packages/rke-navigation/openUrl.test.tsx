/*
 * Checks where `openUrl` sends an address on iOS. The system, the web view and the end callback
 * write into one list, so the order is checked too.
 */
import {links} from '~/platform/links'
import {NAVIGATION} from './NAVIGATION'
import {openUrl} from './openUrl'
import {rkeNavigation} from './rkeNavigation'

jest.mock('~/platform/os', () => ({
  os: {name: 'ios', version: '18.2', select: ({ios}: {ios: unknown}) => ios},
}))

const open = jest.spyOn(links, 'open')
const goTo = jest.spyOn(rkeNavigation, 'goTo').mockReturnValue()
// Clears the recorded calls but keeps the stub of `goTo`.
beforeEach(() => jest.clearAllMocks())

// A page goes straight to the web view and gets no "end", since the callback is handed on with the
// route. A refused `bank-app` link falls back to the web view, a refused `tel` does not.
test.each([
  ['https://zelko.example/help', 'taken', ['page']],
  ['zelko.example/help', 'taken', ['page']],
  ['tel:+79990000000', 'taken', ['system', 'end']],
  // The specialist was asked, and doesn't call.
  ['tel:+79990000000', 'refused', ['system', 'end']],
  ['kedesk-react-app://balance', 'taken', ['system', 'end']],
  ['bank-app://pay', 'refused', ['system', 'page']],
])('on an iPhone %s, when %s, goes to %j', async (address, answer, expected) => {
  const seen: string[] = []
  open.mockImplementation(async () => {
    seen.push('system')
    if (answer === 'refused') throw new Error('Unable to open URL')
  })
  goTo.mockImplementation((...[name]) => void seen.push(name === NAVIGATION.WebView ? 'page' : name))
  await openUrl(address, '', false, undefined, () => seen.push('end'), true)
  expect(seen).toEqual(expected)
})
