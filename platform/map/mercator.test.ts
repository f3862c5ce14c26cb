/*
 * Checks the projection against places that are known beforehand, and the conversions against
 * their inverses.
 */
import {fromWorld, longitudeSpan, toWorld, zoomForSpan} from './mercator'

// At zoom 0 the world is 256 wide, so its middle lies at 128. The latitude of 85.05 degrees is
// where the flat world ends as a square.
test.each([
  ['where the prime meridian meets the equator', {lat: 0, lon: 0}, 0, {x: 128, y: 128}],
  ['the same, twice as large', {lat: 0, lon: 0}, 1, {x: 256, y: 256}],
  ['the western edge of the flat world, at its top', {lat: 85.0511287798, lon: -180}, 0, {x: 0, y: 0}],
])('%s', (_what, point, zoom, place) => {
  const found = toWorld(point, zoom)
  expect(found.x).toBeCloseTo(place.x, 5)
  expect(found.y).toBeCloseTo(place.y, 5)
})

test('a point is found again', () => {
  const {lat, lon} = fromWorld(toWorld({lat: 55.7558, lon: 37.6173}, 13), 13)
  expect(lat).toBeCloseTo(55.7558, 7)
  expect(lon).toBeCloseTo(37.6173, 7)
})

test('the zoom follows from what the map shows', () => {
  // At zoom 0 a map 256 wide holds the whole world, all 360 degrees.
  expect(longitudeSpan(256, 0)).toBe(360)
  expect(zoomForSpan(412, longitudeSpan(412, 13.5))).toBeCloseTo(13.5, 10)
})
