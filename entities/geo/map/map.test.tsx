/*
 * Checks the map's camera and the permission prompt on Jest's fake timers, so delayed work waits
 * until `pass` moves the clock. The camera test rerenders one map with new properties and reads
 * the camera back through its ref. The prompt tests mount through `drawPrompt`, which gathers the
 * callbacks' marks and the text of the button on screen into one list to compare.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {createRef} from 'react'
import type {PermissionStatus} from '~/platform/permissions/contract'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {type MapHandle, PureMap} from './Map'
import {CheckPermissionsBehaviour, MapPermissions, type MapPermissionsHandle} from './MapPermissions'

/**
 * The async variant also lets promise callbacks run between timers, and `act` flushes the React
 * updates they cause.
 */
const pass = (ms = 1000) => act(() => jest.advanceTimersByTimeAsync(ms))

beforeEach(() => jest.useFakeTimers())

test("the camera follows the properties, also the early ones, and the app's own moves don't come back", async () => {
  const ref = createRef<MapHandle>()
  const [onMove, onEnd, onCamera] = [jest.fn(), jest.fn(), jest.fn()]
  const map = (lat: number, zoom: number) => (
    <PureMap
      ref={ref}
      center={{lat, lon: 37}}
      zoom={zoom}
      onCameraPositionChange={onMove}
      onCameraPositionEndChange={onEnd}
    />
  )
  async function expectCamera(lat: number, zoom: number) {
    await pass()
    await pass()
    // The position comes through a callback, and the check follows at once, so it has to be called
    // before `getCameraPosition` returns.
    ref.current?.getCameraPosition(onCamera)
    expect(onCamera).toHaveBeenLastCalledWith({
      point: {lat: expect.closeTo(lat, 6), lon: expect.closeTo(37, 6)},
      zoom,
    })
  }

  const {rerender} = renderInKit(map(55, 10))
  // No time passes between the first render and this one, so the new properties arrive while the
  // map is still starting.
  rerender(map(56, 12))
  await expectCamera(56, 12)

  // Forgets the moves made on the way to 56, so that the next check sees only what the tiny shift
  // causes.
  onMove.mockClear()
  rerender(map(56.00000001, 12))
  await pass()
  expect(onMove).not.toHaveBeenCalled()

  rerender(map(56, 13))
  await expectCamera(56, 13)
  // Moves the camera past the properties, which still say 56; the zoom has to stay 13.
  act(() => ref.current?.setCenter({lat: 57, lon: 37}))
  await expectCamera(57, 13)
  // `onEnd` was not cleared on the way, so this covers the whole test.
  expect(onEnd).not.toHaveBeenCalled()
})

const {DEFAULT, ONLY_BY_USER_REQUEST, ORDERS_MAP} = CheckPermissionsBehaviour

async function drawPrompt(
  behaviour: CheckPermissionsBehaviour,
  status: PermissionStatus,
  answer: PermissionStatus = status,
) {
  const ref = createRef<MapPermissionsHandle>()
  const told: string[] = []
  renderInKit(
    <MapPermissions
      ref={ref}
      routeName="map"
      checkPermissionsBehaviour={behaviour}
      checkGeoPermission={async () => status}
      requestGeoPermission={async () => answer}
      onCurrentLocationRequest={() => told.push('locate')}
      onPermissionsNotGranted={() => told.push('not granted')}
    />,
  )
  await pass()
  return {
    ref,
    // A missing button gives an empty array, which `flat` removes, so a prompt that shows and
    // tells nothing yields []. It is worked out at each call and sees later changes.
    outcome: () => [...told, screen.queryByTestId('map_permission_allow_button')?.textContent ?? []].flat(),
  }
}

test.each([
  [DEFAULT, 'granted', ['locate']],
  [DEFAULT, 'denied', ['Разрешить']],
  [DEFAULT, 'blocked', []],
  [ONLY_BY_USER_REQUEST, 'granted', []],
  [ORDERS_MAP, 'denied', ['not granted']],
] as const)('mounted as %s with the permission %s: %j', async (behaviour, status, expected) => {
  expect((await drawPrompt(behaviour, status)).outcome()).toEqual(expected)
})

test.each([
  ['blocked', 'blocked', ['Настройки']],
  ['denied', 'granted', ['locate']],
  ['denied', 'denied', ['Разрешить']],
  ['denied', 'blocked', ['Настройки']],
] as const)('asked for with the permission %s, and the answer %s: %j', async (status, answer, expected) => {
  const {ref, outcome} = await drawPrompt(ONLY_BY_USER_REQUEST, status, answer)
  // Mounting with this behaviour asks for nothing by itself, so the request has to come through
  // the ref.
  ref.current?.checkPermissions()
  await pass()
  expect(outcome()).toEqual(expected)
})

test('a refusal for good right after the asking form leads to the settings form', async () => {
  const {outcome} = await drawPrompt(DEFAULT, 'denied', 'blocked')
  fireEvent.click(screen.getByText('Разрешить'))
  await pass()
  await pass()
  expect(outcome()).toEqual(['Настройки'])
})
