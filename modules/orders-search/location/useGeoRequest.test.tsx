/*
 * Checks when the toast about the phone's position appears, and what its button does. The
 * permission's answer is set by hand and the clock is fake, so a week passes at once. Each test
 * mounts the hook twice, changes the search through the store and counts the calls of a mocked
 * showToast. As the mock draws nothing, the toast's element is taken from its call and rendered
 * separately.
 */
import {act, fireEvent, renderHook, screen} from '@testing-library/react'
import {recordEvents} from '@vandro/analytics/testing/recordEvents'
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {StorageService} from '@vandro/ke-common/storage/StorageService'
import {noop} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {setSearchQueryAtom} from '~/entities/ke-orders-entity'
import {keyValueStore} from '~/platform/keyValueStore'
import {permissions} from '~/platform/permissions'
import type {PermissionStatus} from '~/platform/permissions/contract'
import {permissionsHand} from '~/platform/permissions/index.web'
import {setApi} from '~/shared/ui/uikit/components/Toast/toastApi'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {useGeoRequest} from './useGeoRequest'

const DAY = 24 * 60 * 60 * 1000
const showToast = jest.fn()

/**
 * A new array is made for each search, so that searching for the same place again is still a
 * change. The 100 ms are advanced asynchronously to let the chain of storage, permission and toast
 * run to its end.
 */
async function search(placeId: string) {
  const searchQuery = [{id: placeId, title: 'Рядом', type: 'ALLOC'}]
  act(() => getDefaultStore().set(setSearchQueryAtom, {searchQuery}))
  await act(() => jest.advanceTimersByTimeAsync(100))
}

/** The two search fields of the board. */
function mountFields(status: PermissionStatus) {
  permissionsHand.permission('locationWhenInUse', status)
  permissionsHand.permission('locationCoarse', status)
  // Both hooks see each search, so a single toast also proves that they don't offer it twice.
  renderHook(() => useGeoRequest())
  renderHook(() => useGeoRequest())
}

beforeEach(() => {
  jest.useFakeTimers()
  forgetAccount()
  localStorage.clear()
  StorageService.init(keyValueStore)
  // mockClear returns the mock itself, without the calls of the test before.
  setApi({showToast: showToast.mockClear(), hideToast: noop, destroyToast: noop})
})

test.each([
  ['denied', 'Разрешить', 'request'],
  ['blocked', 'Настройки', 'openSettings'],
] as const)(
  'with the position %s, a search nearby offers "%s" once a week',
  async (status, button, operation) => {
    const events = recordEvents()
    mountFields('denied')
    // As on a phone, only the answer to a second request tells of a refusal for good.
    if (status === 'blocked') await permissions.request('locationWhenInUse', 'locationCoarse')
    permissionsHand.permission('locationWhenInUse', status)
    permissionsHand.permission('locationCoarse', status)
    if (status === 'blocked') await permissions.request('locationWhenInUse', 'locationCoarse')
    // The spy comes after the requests of the setup, so it counts only what the button does.
    const ask = jest.spyOn(permissions, operation)
    await search('0')
    // Six days are still within the quiet week that began with the first toast. The further day
    // below, with the short waits of the searches, takes the clock just past seven.
    jest.advanceTimersByTime(6 * DAY)
    await search('0')
    expect(showToast).toHaveBeenCalledTimes(1)

    renderInKit(showToast.mock.calls[0][0])
    fireEvent.click(screen.getByText(button))
    await act(() => jest.advanceTimersByTimeAsync(0))
    expect(ask).toHaveBeenCalledTimes(1)
    expect(events.names().filter(name => /^Banner/.test(name))).toEqual(['BannerView', 'BannerClick'])

    jest.advanceTimersByTime(DAY)
    await search('0')
    expect(showToast).toHaveBeenCalledTimes(2)
  },
)

test.each([
  ['the position is allowed', 'granted', '0', null],
  ['another place is searched', 'denied', '1', null],
  ['the stored time is no number', 'denied', '0', 'never'],
] as const)('no toast when %s', async (_, status, placeId, stored) => {
  // In the last case both the status and the place would bring the toast, so only the stored text,
  // which is not a number, holds it back.
  void StorageService.set('geo_toast_timeout', stored)
  mountFields(status)
  await search(placeId)
  expect(showToast).not.toHaveBeenCalled()
})
