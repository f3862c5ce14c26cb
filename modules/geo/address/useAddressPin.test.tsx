/*
 * Follows one path through useAddressPin: an address is typed and given up, then the map is moved
 * while the geocoder fails.
 */
import {act, renderHook} from '@testing-library/react'
import {GeoService} from '~/entities/geo'
import {useAddressPin} from './useAddressPin'

beforeEach(() => jest.useFakeTimers())

test('a place found on the map can be saved although its address stays unknown and another was typed', async () => {
  // This promise never settles, so the lookup started by the loss of focus can't replace the typed
  // text.
  const geocoder = jest.spyOn(GeoService, 'fetchGeoPointByCoords').mockReturnValue(new Promise(() => {}))
  const {result} = renderHook(() => useAddressPin({isVisible: true}))
  act(() => result.current.setSearchActive(true))
  act(() => result.current.type('Тверская 1'))
  await act(async () => result.current.setSearchActive(false))
  expect(result.current.hasNoPoint()).toBe(true)

  geocoder.mockRejectedValue(new Error('Network request failed'))
  await act(async () => {
    result.current.onCameraPositionChange({
      finished: true,
      isByPerson: true,
      point: {lat: 55, lon: 37},
      zoom: 15,
    })
    // Longer than the camera's debounce of 1000 ms, so a delayed lookup would have run too.
    await jest.advanceTimersByTimeAsync(5000)
  })
  expect(result.current.text).toBe('')
  expect(result.current.hasNoPoint()).toBe(false)
})
