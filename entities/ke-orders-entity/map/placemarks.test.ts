/*
 * Checks the placemark atoms through the default store: which markers an answer draws again, how
 * long the viewed and active marks last, and what hiding an order does to pins and clusters. Every
 * test starts from two pins and a cluster of 2, set after the account's state is forgotten. The
 * last test needs no atoms and covers the size and label of a cluster.
 */
import {forgetAccount} from '@vandro/ke-common/account/accountState'
import {getDefaultStore} from 'jotai'
import {fakeSnippet} from '../testing/fakeSnippet'
import {hidePlacemarkByOrderId} from './hidePlacemarkByOrderId'
import {calculatePlacemarksCount} from './MapPlacemark'
import {convertClusterCountToText, getClusterSizeByCount} from './markers'
import * as map from './placemarkAtoms'
import {createMapSnippetByIdAtom} from './sheetAtoms'

const atoms = getDefaultStore()
const at = (lat: number, lon = lat) => ({lat, lon})
const pin = (key: string, isHidden = false) => ({key, coordinates: at(0), description: {isHidden}})
/**
 * The area runs from 10 to 20 both ways, so `at(11)` lies inside it and `at(10, 11)` on its
 * southern edge.
 */
const cluster = (count: number) => ({
  key: 'c',
  count,
  coordinates: at(15),
  areas: [{southWest: at(10), northEast: at(20)}],
})
const held = () => atoms.get(map.mapPlacemarksDataMapAtom)

/** The markers that a change draws again. */
function redrawnBy(change: () => void) {
  const keys: string[] = []
  // Keys are not made unique, so a marker drawn twice by one change would show up twice.
  const stops = ['1', '2', 'c'].map(key =>
    atoms.sub(map.createMapPlacemarkByIdSelectorAtom(key), () => keys.push(key)),
  )
  change()
  for (const stop of stops) stop()
  // Sorted, so that the expected lists don't depend on the order of the notifications.
  return keys.sort()
}

beforeEach(() => {
  forgetAccount()
  atoms.set(map.setMapPlacemarksAtom, {pins: [pin('1'), pin('2')], clusters: [cluster(2)]})
})

// In the second and third cases the placemarks that the answer leaves out are not drawn again,
// because their records stay.
test.each([
  [{pins: [pin('1'), pin('2')], clusters: [cluster(2)]}, []],
  [{pins: [pin('1'), pin('2', true)]}, ['2']],
  [{clusters: [cluster(3)]}, ['c']],
])('answer %# draws again only the markers whose label or count has changed', (answer, keys) => {
  expect(redrawnBy(() => atoms.set(map.setMapPlacemarksAtom, answer))).toEqual(keys)
})

test('a placemark keeps its marks while it is out of view', () => {
  atoms.set(map.setViewedPlacemarkAtom, '1')
  // The empty answer clears the positions but not the records.
  atoms.set(map.setMapPlacemarksAtom, {})
  expect(atoms.get(map.mapPlacemarksPositionListAtom)).toEqual([])

  atoms.set(map.setMapPlacemarksAtom, {pins: [pin('1')]})
  expect(held()[1]?.isViewed).toBe(true)
})

test('one placemark is active at a time', () => {
  atoms.set(map.setActivePlacemarkAtom, '1')
  expect(redrawnBy(() => atoms.set(map.setActivePlacemarkAtom, 'c'))).toEqual(['1', 'c'])

  atoms.set(map.setActivePlacemarkAtom, '')
  expect(atoms.get(map.hasActivePlacemarkAtom)).toBe(false)
})

test('a hidden order takes its pin away, or one from the cluster that it lies in', () => {
  const count = () => calculatePlacemarksCount(atoms.get(map.mapPlacemarksPositionListAtom), held())
  atoms.set(createMapSnippetByIdAtom('inside'), fakeSnippet('inside', {coordinates: at(11)}))
  atoms.set(createMapSnippetByIdAtom('edge'), fakeSnippet('edge', {coordinates: at(10, 11)}))

  // Two pins and a cluster of 2 make 4. The order on the edge and the unknown one change nothing,
  // and the one inside takes the cluster down to 1, which leaves 3.
  for (const id of ['edge', 'unknown', 'inside']) hidePlacemarkByOrderId(id)
  expect(count()).toBe(3)
  // This time the cluster loses its last order and goes, and pin 1 goes by its own key.
  for (const id of ['inside', '1']) hidePlacemarkByOrderId(id)
  expect(Object.keys(held())).toEqual(['2'])
})

test('a cluster grows with its count, and stops counting at 99', () => {
  expect([9, 10, 49, 50, 99, 100].map(getClusterSizeByCount)).toEqual([28, 35, 35, 40, 40, 48])
  expect([99, 100].map(convertClusterCountToText)).toEqual(['99', '99+'])
})
