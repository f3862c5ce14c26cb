import {render} from '@testing-library/react'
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

/** The system's map, which forgets a movement that comes before it is ready. */
let mockMap: Events
let mockIsReady = false
let mockShown: Region | undefined

jest.mock('react-native-maps', () => {
  const {Component} = jest.requireActual<typeof import('react')>('react')
  class SystemMap extends Component<Events> {
    animateToRegion(region: Region) {
      if (mockIsReady) mockShown = region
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

const red = {lat: 55.7539, lon: 37.6208}
const regionAround = ({lat, lon}: typeof red) => ({
  latitude: lat,
  longitude: lon,
  latitudeDelta: 0.1,
  longitudeDelta: 0.1,
})

test('a map opens at its place, also at one that it was sent to too early, and tells the finger from the app', () => {
  const map = createRef<MapViewHandle>()
  const onMove = jest.fn()
  render(<MapView ref={map} initialCamera={{point: red, zoom: 13}} onCameraPositionChange={onMove} />)
  expect(mockMap.initialRegion).toMatchObject({latitude: red.lat, longitude: red.lon})

  map.current?.moveCamera({point: {lat: 59.9, lon: 30.3}})
  mockMap.onRegionChangeComplete(regionAround({lat: 0, lon: 0}), {})
  expect(map.current?.getCameraPosition()).toEqual({point: {lat: 59.9, lon: 30.3}, zoom: 13})

  mockIsReady = true
  mockMap.onMapReady()
  mockMap.onLayout({nativeEvent: {layout: {width: 412}}})
  expect(mockShown).toMatchObject({latitude: 59.9, longitude: 30.3})

  const isByPerson = (isGesture?: boolean) => {
    mockMap.onRegionChangeComplete(regionAround(red), {isGesture})
    return onMove.mock.lastCall[0].isByPerson
  }
  expect([isByPerson(false), isByPerson(true)]).toEqual([false, true])
  // An iPhone's map never speaks of gestures.
  mockMap.onTouchStart({})
  expect(isByPerson(false)).toBe(true)
  const home = {lat: 55.61234, lon: 37.1}
  map.current?.moveCamera({point: home, zoom: 14})
  expect(isByPerson(false)).toBe(false)
  expect(map.current?.getCameraPosition()).toEqual({point: home, zoom: 14})
})
