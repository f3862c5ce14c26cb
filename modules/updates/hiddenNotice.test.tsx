/*
 * Checks when the notice counts as recently closed. The clock is fixed and the mark is written
 * straight into localStorage, so that broken values can be tried too.
 */
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {keyValueStore} from '~/platform/keyValueStore'
import {checkIfReleaseDownloadedAlertHidden} from './hiddenNotice'

/**
 * A day is 86,400,000 ms; that age still hides the notice.
 */
const NOW = 1_800_000_000_000

test.each([
  ['closed exactly a day ago', `${NOW - 86_400_000}`, true],
  ['a millisecond earlier', `${NOW - 86_400_001}`, false],
  ['a time stored as a text', `"${NOW}"`, true],
  ['never closed', '', false],
  ['an unreadable mark', '{', false],
])('%s', async (_, stored, isHidden) => {
  StorageService.init(keyValueStore)
  jest.spyOn(Date, 'now').mockReturnValue(NOW)
  localStorage.setItem('releaseDownloadedAlertHiddenTs', stored)
  expect(await checkIfReleaseDownloadedAlertHidden()).toBe(isHidden)
})
