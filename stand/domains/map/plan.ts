/*
 * Builds the drawn map of the city from a few tables and the districts of the sample orders. The
 * curves and streets are laid out with around, which steps from a point by a distance and a
 * bearing; ring, streetsAround and metroLine build on it, and cityPlan lists their shapes from the
 * ground up to the metro. A district without a line colour is labelled in grey from zoom 8, the
 * others in their first colour from zoom 11.
 */
import range from 'lodash/range'
import sortBy from 'lodash/sortBy'
import type {Plan} from '~/platform/map/contract'
import {DISTRICTS, LINES} from '../board/orders/districts'
import {LATITUDE_SHARE} from './cells'

type Shape = Plan['shapes'][number]
/**
 * Latitude comes first, then longitude.
 */
type Point = Shape['points'][number]

export const CITY_CENTRE = {lat: 55.752, lon: 37.62}
const CENTRE: Point = [CITY_CENTRE.lat, CITY_CENTRE.lon]

// biome-ignore format: a table.
const RIVER: Point[] = [
  [55.72, 36.7], [55.725, 36.87], [55.715, 37.05], [55.75, 37.2], [55.79, 37.31], [55.822, 37.37], [55.815, 37.44],
  [55.78, 37.425], [55.762, 37.45], [55.742, 37.47], [55.767, 37.5], [55.746, 37.535], [55.754, 37.568], [55.735, 37.565],
  [55.718, 37.542], [55.709, 37.565], [55.73, 37.598], [55.748, 37.613], [55.746, 37.642], [55.722, 37.652],
  [55.698, 37.628], [55.688, 37.65], [55.697, 37.695], [55.668, 37.685], [55.642, 37.705], [55.641, 37.76],
  [55.62, 37.8], [55.56, 37.92], [55.55, 38.1], [55.4, 38.5],
]

// biome-ignore format: a table.
const PARKS: [...Point, radius: number][] = [
  [55.865, 37.79, 0.038], [55.805, 37.677, 0.014], [55.772, 37.78, 0.018], [55.612, 37.56, 0.026], [55.838, 37.605, 0.012],
  [55.775, 37.4, 0.016], [55.688, 37.795, 0.013], [55.82, 37.545, 0.01], [55.61, 37.69, 0.012], [55.705, 37.545, 0.009],
]

/** `radius` is in degrees of latitude. */
const around = ([lat, lon]: Point, radius: number, degrees: number): Point => {
  // Zero degrees points north and 90 east. Dividing by LATITUDE_SHARE widens the longitude step:
  // 0.145 to the east is about 0.259 degrees of longitude.
  const angle = (degrees * Math.PI) / 180
  return [lat + radius * Math.cos(angle), lon + (radius * Math.sin(angle)) / LATITUDE_SHARE]
}

/** Not quite round, as nothing on a map is. */
const ring = (middle: Point, radius: number, unevenness = 0.03) =>
  range(0, 361, 10).map(degrees =>
    around(middle, radius * (1 + unevenness * Math.cos((degrees * Math.PI) / 60)), degrees),
  )

/**
 * In degrees of latitude. With ring's default unevenness of 0.03 the drawn radius runs from about
 * 0.141 to 0.149.
 */
const RING_ROAD_RADIUS = 0.145
const road = (points: Point[], width: number): Shape => ({points, width, stroke: '#F7DC9C'})

/** A few streets each way around a station. */
const streetsAround = (middle: Point, turn: number) =>
  [turn, turn + 90].flatMap(direction =>
    range(-3, 4).map((step): Shape => {
      // Steps aside from the middle, across the street's direction; a negative step goes to the
      // other side. The outermost streets lie 3 × 0.0028 = 0.0084 away, and step 0, through the
      // middle, is drawn wider.
      const through = around(middle, step * 0.0028, direction + 90)
      const points = [around(through, 0.011, direction), around(through, -0.011, direction)]
      return {points, stroke: 'white', width: step ? 1.5 : 3, fromZoom: 11.5}
    }),
  )

/** Runs from its outermost station on one side of the centre to that on the other. */
function metroLine(stroke: string): Shape {
  const stations = DISTRICTS.filter(({colors}) => colors.includes(stroke)).map(
    ({lat, lon}): Point => [lat, lon],
  )
  const [first = CENTRE] = stations
  // Projects a point on the way from the centre to the line's first station; the share is squared
  // because both factors are in degrees of longitude. With the first station 0.1 to the north, one
  // 0.1 to the south gets -0.01, the centre 0 and the first 0.01, so sorting runs from the far end
  // to the first station.
  const along = ([lat, lon]: Point) =>
    (lat - CENTRE[0]) * (first[0] - CENTRE[0]) +
    (lon - CENTRE[1]) * (first[1] - CENTRE[1]) * LATITUDE_SHARE ** 2
  // Each line passes the centre on a side of its own.
  const inTown = around(CENTRE, 0.008, Object.values(LINES).indexOf(stroke) * 100)
  return {points: sortBy([...stations, inTown], along), stroke: `${stroke}70`, width: 2}
}

/**
 * metroLine leads a line past the centre, while cityPlan draws brown as a ring around it, so brown
 * is taken out here.
 */
const {brown, teal, ...CROSSING_LINES} = LINES

/** Moscow as the sample orders know it, drawn simply. */
export const cityPlan = (): Plan => ({
  shapes: [
    {points: ring(CENTRE, RING_ROAD_RADIUS), fill: '#F3EFE9'},
    ...DISTRICTS.map(({lat, lon}) => ({points: ring([lat, lon], 0.014, 0.12), fill: '#EAE4DB'})),
    ...PARKS.map(([lat, lon, radius]) => ({points: ring([lat, lon], radius, 0.15), fill: '#D2E7C3'})),
    ...DISTRICTS.flatMap(({lat, lon}, index) => streetsAround([lat, lon], index * 23)),
    ...streetsAround(CENTRE, 20),
    {points: RIVER, stroke: '#A9D5F2', width: 7},
    ...range(10, 360, 30).map(degrees =>
      road(
        [around(CENTRE, 0.02, degrees), around(CENTRE, 0.15, degrees + 4), around(CENTRE, 0.8, degrees)],
        3,
      ),
    ),
    ...[0.02, 0.045].map(radius => road(ring(CENTRE, radius), 3.5)),
    road(ring(CENTRE, RING_ROAD_RADIUS), 5),
    ...Object.values(CROSSING_LINES).map(metroLine),
    {points: ring(CENTRE, 0.026), stroke: `${brown}70`, width: 2},
  ],
  places: [
    {name: 'Москва', point: CENTRE, color: '#5F6368', fromZoom: 0},
    ...DISTRICTS.map(({name, lat, lon, colors: [color]}) => ({
      name,
      point: [lat, lon] satisfies Point,
      color: color ?? '#5F6368',
      fromZoom: color ? 11 : 8,
    })),
  ],
})
