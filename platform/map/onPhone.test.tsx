/*
 * Runs the phones' map view against a mocked `react-native-maps`, which keeps its latest props in
 * `mockMap` and the last region that it was sent to in `mockShown`. The test plays the system's
 * part by calling those props itself: ready, layout, touch and the end of a movement. Its steps
 * build on each other, because the view carries its state from one to the next.
 */
import {act, render} from '@testing-library/react'
import {createRef} from 'react'
import type {MapViewHandle, MapView as PhoneMap} from './contract'

type Region = Record<'latitude' | 'longitude' | 'latitudeDelta' | 'longitudeDelta', number>

interface Events {
  initialRegion: Region
  onMapReady(): void
  onLayout(event: object): void
  onTouchStart(event: object): void
  onRegionChangeComplete(region: Region, details: {isGesture?: boolean}): void
}

/** Android's map, which fails at a movement that comes before it has a size. */
let mockMap: Events
/**
 * Undefined until the view first moves the map, which shows that nothing was sent too early.
 */
let mockShown: Region | undefined
const mockCentre = {latitude: 55.7539, longitude: 37.6208}

// Jest lifts this call above the imports, and lets the factory use outer variables only if their
// names begin with `mock`.
jest.mock('react-native-maps', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react')
  class SystemMap extends Component<Events> {
    animateToRegion(region: Region) {
      mockShown = region
    }
    /**
     * The span of 0.1 degrees that `heard` reports would give a zoom of about 12.5 on 412 points,
     * so a 12 in the event shows that this exact camera was taken.
     */
    async getCamera() {
      return {center: mockCentre, zoom: 12}
    }
    override render() {
      mockMap = this.props
      return null
    }
  }
  return {__esModule: true, default: SystemMap}
})

// By its whole name: the browser has a map of its own.
const {MapView} = jest.requireActual<{MapView: PhoneMap}>('./MapView.tsx')

const red = {lat: mockCentre.latitude, lon: mockCentre.longitude}
const home = {lat: 59.9, lon: 30.3}

test('a map opens where it was sent too early, and tells of real movements only', async () => {
  const map = createRef<MapViewHandle>()
  const onMove = jest.fn()
  /** What the app hears of a movement that ends somewhere. */
  async function heard(isGesture: boolean) {
    // Forgets earlier events, so that undefined means that this very movement was not told.
    onMove.mockClear()
    // The middle of a tilted map's region lies north of the map's own.
    const region = {latitude: red.lat + 0.05, longitude: red.lon, latitudeDelta: 0.3, longitudeDelta: 0.1}
    await act(async () => mockMap.onRegionChangeComplete(region, {isGesture}))
    return onMove.mock.lastCall?.[0]
  }

  render(<MapView ref={map} initialCamera={{point: red, zoom: 13}} onCameraPositionChange={onMove} />)
  expect(mockMap.initialRegion).toMatchObject(mockCentre)
  map.current?.moveCamera({point: home})
  mockMap.onMapReady()
  // A height of 0 still counts as no size: the map is not moved, and what it reports is dropped.
  mockMap.onLayout({nativeEvent: {layout: {width: 412, height: 0}}})
  expect([mockShown, await heard(false)]).toEqual([undefined, undefined])
  mockMap.onLayout({nativeEvent: {layout: {width: 412, height: 700}}})
  expect(mockShown).toMatchObject({latitude: home.lat, longitude: home.lon})
  expect(onMove).toHaveBeenLastCalledWith({point: home, zoom: 13, finished: true, isByPerson: false})

  // The camera has arrived and nobody has touched the map, so a movement of its own is not passed
  // on.
  expect(await heard(false)).toBeUndefined()
  mockMap.onTouchStart({})
  expect(await heard(true)).toEqual({point: red, zoom: 12, finished: true, isByPerson: true})
  // This forgets the touch, so the gesture's late report goes unheard. The next one tells the
  // app's own camera, although the region in it lies elsewhere.
  map.current?.moveCamera({point: home, zoom: 14})
  expect(await heard(true)).toBeUndefined()
  expect(await heard(false)).toEqual({point: home, zoom: 14, finished: true, isByPerson: false})
})
