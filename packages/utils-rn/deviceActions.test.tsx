/*
 * Checks the helpers for links, phone numbers, files, alerts and pictures against spies on the
 * platform modules. `open` and `showAlert` are replaced for the whole file, while single tests
 * queue answers for `canOpen` and `size`.
 */
import {waitFor} from '@testing-library/react'
import {logger} from '@vandro/ke-logger'
import {alert} from '~/platform/alert'
import {files} from '~/platform/files'
import {links} from '~/platform/links'
import {compareImageSource} from './compareImageSource'
import {friendlyErrorAlert} from './friendlyErrorAlert'
import {isFileExists} from './isFileExists'
import {callPhoneNumber, openLink, tryOpenLink} from './links'

const open = jest.spyOn(links, 'open').mockResolvedValue()
const showAlert = jest.spyOn(alert, 'show').mockReturnValue()

// This forgets the recorded calls only; the replaced `open` and `show` keep their answers.
beforeEach(() => jest.clearAllMocks())

test('a link opens also where the phone says that no app takes it', async () => {
  jest.spyOn(links, 'canOpen').mockResolvedValue(false)
  await openLink('messenger://chat')
  expect(open).toHaveBeenCalledWith('messenger://chat')
  open.mockRejectedValueOnce(new Error('No activity found'))
  await expect(openLink('unknown://page')).rejects.toThrow("Can't open url")
  // Without this the refusal would last into the later tests, where the first number has to be
  // dialled.
  jest.mocked(links.canOpen).mockRestore()
})

test('of a tapped link that did not open the log keeps no session', async () => {
  const warn = jest.spyOn(logger, 'warn')
  open.mockRejectedValueOnce(new Error("Could not open 'https://zelko.test?ke_tkn=secret'"))
  // An undefined link must log nothing: the single warning expected below belongs to the link that
  // failed.
  tryOpenLink(undefined)
  tryOpenLink('https://zelko.test?ke_tkn=secret')
  await waitFor(() => expect(warn).toHaveBeenCalledTimes(1))
  expect(String(Object(warn.mock.lastCall?.[0].msgData).error)).toMatch('ke_tkn=***')
})

test('a number is dialled once, or the specialist is told why not', async () => {
  await callPhoneNumber('+7 912 345-67-89')
  // Queued after the first call, so only `*100#` is refused: it brings the alert and never reaches
  // `open`.
  jest.spyOn(links, 'canOpen').mockResolvedValueOnce(false)
  await callPhoneNumber('*100#')
  expect(open.mock.calls).toEqual([['tel:+7 912 345-67-89']])
  expect(showAlert.mock.calls).toEqual([[{title: 'Формат этого номера не поддерживается'}]])
})

test('an iPhone has flags of its own and dials digits only', () => {
  // The query has to be set before the modules load. `isolateModules` gives fresh copies, so those
  // loaded above keep their own flags.
  history.replaceState(null, '', '?os=ios')
  jest.isolateModules(() => {
    expect(require('./links').getPhoneUri('+7 (912) 345-67-89')).toBe('telprompt:+79123456789')
    expect(require('./platformFlags')).toMatchObject({
      osVersion: 18,
      majorIOSVersion: 18.2,
      IS_ANDROID_10_AND_BELOW: false,
    })
  })
  history.replaceState(null, '', '?')
})

test('a file exists when it has content, and only "not found" is no failure', async () => {
  const size = jest.spyOn(files, 'size')
  // The answers are used up in the order of the calls below: a large size, zero, ENOENT, then
  // EACCES, which alone is thrown on.
  size.mockResolvedValueOnce(300_000_000).mockResolvedValueOnce(0)
  size.mockRejectedValueOnce(new Error('open failed: ENOENT')).mockRejectedValueOnce(new Error('EACCES'))
  expect(await isFileExists('large.pdf')).toBe(true)
  expect(await isFileExists('empty.pdf')).toBe(false)
  expect(await isFileExists('gone.pdf')).toBe(false)
  await expect(isFileExists('locked.pdf')).rejects.toThrow('EACCES')
})

// A parser's complaint replaces the title as well as the message; any other message stays, and a
// missing title becomes an empty one.
test.each([
  [
    {title: 'Ошибка', message: 'SyntaxError: JSON Parse error: <'},
    'Что-то сломалось',
    'Попробуйте ещё раз — должно сработать.',
  ],
  [{message: 'Заказ закрыт'}, '', 'Заказ закрыт'],
])('the alert for %j is titled "%s"', (content, title, message) => {
  friendlyErrorAlert(content)
  expect(showAlert).toHaveBeenCalledWith({title, message, cancelable: false})
})

// A number equals only the same number, so 3 and `{uri: 3}` differ. Of objects only `uri` counts:
// a width changes nothing, and two without `uri` aren't equal.
test.each([
  [3, 3, true],
  [3, {uri: 3}, false],
  [{uri: 'a', width: 1}, {uri: 'a'}, true],
  [{}, {}, false],
  [[{uri: 'a'}], [{uri: 'a'}], false],
])('%j and %j are the same picture: %s', (a, b, expected) => {
  expect(compareImageSource(a, b)).toBe(expected)
})
