/*
 * Checks the browser's `links` with `window.open` replaced: which schemes are taken, how the app's
 * own addresses come back to its subscribers, and what a blocked tab leads to.
 */
import {links} from './index.web'

/**
 * The answer must be an object, since `openTab` takes null for a blocked tab and throws.
 */
const openWindow = jest.spyOn(window, 'open').mockReturnValue({} as Window)
beforeEach(() => openWindow.mockClear())

// The rows expect an Android phone: "geo" is taken and "app-settings" isn't. Schemes are compared
// in lower case, so "KEDESK-APP" counts as the app's own.
test.each([
  ['https://zelko.example/help', true],
  ['tel:+7 (900) 000-00-00', true],
  ['mailto:help@zelko.example', true],
  ['geo:55.75,37.61?q=55.75,37.61', true],
  ['KEDESK-APP://orders', true],
  ['kedesk-react-app://orders', true],
  ['yandexmaps://maps.example', false],
  ['app-settings:', false],
  ['javascript:alert(1)', false],
  ['orders', false],
  ['', false],
])('%s: can be opened is %s, and opening it keeps to that', async (url, canOpen) => {
  expect(await links.canOpen(url)).toBe(canOpen)
  if (canOpen) await links.open(url)
  else {
    await expect(links.open(url)).rejects.toThrow('No app takes the address')
    expect(openWindow).not.toHaveBeenCalled()
  }
})

test('an address of the app comes back to the app and opens no page', async () => {
  const opened: string[] = []
  const end = links.subscribe(url => opened.push(url))
  await links.open('kedesk-app://orders/1')
  end()
  await links.open('kedesk-app://orders/2')

  expect(opened).toEqual(['kedesk-app://orders/1'])
  expect(openWindow).not.toHaveBeenCalled()
})

test('a tab that the browser blocks is a failure, and an opened one cannot reach the app', async () => {
  const tab = {opener: window} as Window
  // The first call gets null, as from a browser that blocks, and the second gets a tab whose
  // `opener` must be cleared.
  openWindow.mockReturnValueOnce(null).mockReturnValueOnce(tab)

  await expect(links.open('https://bank.example')).rejects.toMatchObject({name: 'BlockedPageError'})
  await links.open('https://bank.example')
  expect(tab.opener).toBeNull()
})
