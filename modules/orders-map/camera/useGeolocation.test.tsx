/*
 * Checks what may move the camera when the phone's position, the server's area, a link and a
 * finger arrive in different orders. openMap replaces the phone's location with a promise that a
 * test settles by hand, so a late answer comes exactly when it is wanted. The dragged state lives
 * in the default store, outside the hook, and is reset by the hook's cleanup on unmount.
 */
import {act, renderHook} from '@testing-library/react'
import {createManageablePromise} from '@vandro/utils'
import {getDefaultStore} from 'jotai'
import {OrdersMapService} from '~/entities/ke-orders-entity'
import {location} from '~/platform/location'
import {isMapPositionedAtom, useGeolocation} from './useGeolocation'

type Position = Awaited<ReturnType<typeof location.getCurrentPosition>>

const HERE = {coords: {latitude: 55.7, longitude: 37.6}, timestamp: 0} as Position
const HERE_ON_MAP = {lat: 55.7, lon: 37.6, zoom: 13}
/**
 * The centre is (55 + 56) / 2 = 55.5 and (37 + 38) / 2 = 37.5, the camera that the tests expect
 * for this area.
 */
const AREA = {southWest: {lat: 55, lon: 37}, northEast: {lat: 56, lon: 38}}

function openMap(coordinates?: string) {
  const position = createManageablePromise<Position>()
  jest.spyOn(location, 'requestPermission').mockResolvedValue(true)
  jest.spyOn(location, 'getCurrentPosition').mockReturnValue(position.promise)
  const showPlace = jest.fn()
  const {result} = renderHook(() => useGeolocation(showPlace, {coordinates}))
  return {
    showPlace,
    map: () => result.current,
    // Sets the atom that the hook checks before it moves the map unasked, which is all the hook
    // learns of a drag.
    drag: () => getDefaultStore().set(isMapPositionedAtom, true),
    // The async act lets the promise callbacks and the state update finish before the expectations
    // run.
    phoneIsFound: () => act(async () => position.res(HERE)),
  }
}

test("the phone's late position marks the map that was dragged meanwhile, and leads there only when asked", async () => {
  const {map, showPlace, drag, phoneIsFound} = openMap()
  act(() => map().getCurrentLocation(false))
  drag()
  await phoneIsFound()
  expect(map().userPosition).toEqual({lat: 55.7, lon: 37.6})
  expect(showPlace).not.toHaveBeenCalled()

  // The position promise is already settled, so this second request is answered within the act.
  // Passing true makes it a wanted one, which moves even a positioned map.
  await act(async () => map().getCurrentLocation(true))
  expect(showPlace.mock.calls).toEqual([[HERE_ON_MAP]])
})

test('a map whose phone takes long to find itself opens where the server says, and stays there', async () => {
  jest.useFakeTimers()
  jest.spyOn(OrdersMapService, 'getDefaultMapPosition').mockResolvedValue({coordinates: AREA})
  const {map, showPlace, phoneIsFound} = openMap()
  act(() => map().getCurrentLocation(false))
  // 3000 ms is past the hook's limit of 2500, so the server's area places the map before the phone
  // answers.
  await act(() => jest.advanceTimersByTimeAsync(3000))
  await phoneIsFound()
  jest.useRealTimers()
  // The zoom is left out, as it depends on the window's width. The list must still match in
  // length, so a second move would fail the test.
  expect(showPlace.mock.calls).toMatchObject([[{lat: 55.5, lon: 37.5}]])
  expect(map().userPosition).toEqual({lat: 55.7, lon: 37.6})
})

test("the server's late area doesn't move a dragged map", async () => {
  const area = createManageablePromise<{coordinates: typeof AREA}>()
  jest.spyOn(OrdersMapService, 'getDefaultMapPosition').mockReturnValue(area.promise)
  const {map, showPlace, drag} = openMap()
  // Starts before the drag, so it passes the first check and waits for the server. The drag then
  // falls between the two checks, and the second one has to stop the move.
  const opening = map().initDefaultMapPosition()
  drag()
  area.res({coordinates: AREA})
  await opening
  expect(showPlace).not.toHaveBeenCalled()
})

test("a link's area is shown at once, and stays when the phone is found", async () => {
  const {map, showPlace, phoneIsFound} = openMap('[[55,37],[56,38]]')
  // No wait is needed: the link is read in an effect, which renderHook runs before it returns.
  expect(showPlace.mock.calls).toMatchObject([[{lat: 55.5, lon: 37.5}]])
  act(() => map().getCurrentLocation(false))
  await phoneIsFound()
  expect(showPlace).toHaveBeenCalledTimes(1)
})
