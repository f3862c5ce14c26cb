/*
 * Follows one banner's mark from before it is written until it is removed, on fake timers.
 */
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {keyValueStore} from '~/platform/keyValueStore'
import {getIsBannerHidden, setHideBanner} from './hiddenBanners'

test('a banner stays hidden for its period, and then its mark is cleared', async () => {
  jest.useFakeTimers()
  StorageService.init(keyValueStore)
  expect(await getIsBannerHidden('promo')).toBe(false)

  setHideBanner('promo', 60)
  // One millisecond short of the 60 seconds; the next step ends one millisecond past them.
  await jest.advanceTimersByTimeAsync(59_999)
  expect(await getIsBannerHidden('promo')).toBe(true)

  await jest.advanceTimersByTimeAsync(2)
  expect(await getIsBannerHidden('promo')).toBe(false)
  // The removal is not awaited by the check that starts it, so it gets a turn here to finish.
  await jest.advanceTimersByTimeAsync(0)
  expect(localStorage.getItem('hide-banner-promo')).toBeNull()
})
