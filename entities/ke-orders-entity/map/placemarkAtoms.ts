/*
 * Holds the map's pins and clusters as records by key, which gather over the answers, and as a
 * list of positions, which follows the latest answer alone. `setMapPlacemarksAtom` fills both,
 * while marking a placemark or taking an order off it changes just the records. Each marker
 * listens to its own record through `createMapPlacemarkByIdSelectorAtom`, so records that haven't
 * changed are carried over as they are.
 */
import {accountAtom} from '@vandro/ke-common/account/accountState'
import {atom} from 'jotai'
import {selectAtom} from 'jotai/utils'
import {atomsById} from '../atoms/atomsById'
import {hiddenRefusedIdsAtom} from '../refuse/refusedOrders'
import {
  isPlacemarkEqual,
  type MapPlacemark,
  type MapPlacemarksAnswer,
  type PlacemarkMap,
  type PlacemarkPosition,
} from './MapPlacemark'

/** The last answer, as it came. */
export const mapPlacemarksAtom = accountAtom<MapPlacemarksAnswer>({})

/** Also those of earlier answers, so that a placemark that comes into view again still has its marks. */
export const mapPlacemarksDataMapAtom = accountAtom<PlacemarkMap>({})

const positionsAtom = accountAtom<PlacemarkPosition[]>([])

/** What is drawn. */
export const mapPlacemarksPositionListAtom = atom(get => {
  // A pin's key is compared with the ids of refused orders. A cluster stays whatever its key,
  // since it loses orders through its count.
  const hiddenIds = get(hiddenRefusedIdsAtom)
  return get(positionsAtom).filter(({key, type}) => type === 'cluster' || !hiddenIds.has(key))
})

export const createMapPlacemarkByIdSelectorAtom = atomsById(key =>
  selectAtom(mapPlacemarksDataMapAtom, placemarks => placemarks[key], isPlacemarkEqual),
)

/** A placemark that the answer repeats stays the same record, unless its label or its count has changed. */
export const setMapPlacemarksAtom = atom(null, (get, set, answer: MapPlacemarksAnswer) => {
  // Starts from a copy of the held records, so that placemarks missing from the answer survive and
  // the held object itself is not changed.
  const placemarks = {...get(mapPlacemarksDataMapAtom)}
  const positions: PlacemarkPosition[] = []
  for (const pin of answer.pins ?? []) {
    const held = placemarks[pin.key]
    const isSame = held?.placemarkType === 'Pin' && held.description?.isHidden === pin.description?.isHidden
    if (!isSame) placemarks[pin.key] = {...pin, placemarkType: 'Pin'}
    positions.push({key: pin.key, type: 'pin'})
  }
  for (const cluster of answer.clusters ?? []) {
    const held = placemarks[cluster.key]
    const isSame = held?.placemarkType === 'Cluster' && held.count === cluster.count
    if (!isSame) placemarks[cluster.key] = {...cluster, placemarkType: 'Cluster'}
    positions.push({key: cluster.key, type: 'cluster'})
  }
  // Gets the merged records rather than the answer, so the keys of placemarks out of view are
  // among them.
  createMapPlacemarkByIdSelectorAtom.keepOnly(placemarks)
  set(mapPlacemarksAtom, answer)
  set(mapPlacemarksDataMapAtom, placemarks)
  set(positionsAtom, positions)
})

/**
 * An unknown key gives back the same object, so marking never creates a record.
 */
function marked(placemarks: PlacemarkMap, key: string, marks: Pick<MapPlacemark, 'isActive' | 'isViewed'>) {
  const held = placemarks[key]
  return held ? {...placemarks, [key]: {...held, ...marks}} : placemarks
}

/**
 * Searches all records, so a placemark that is out of view can still be the active one.
 */
const activePlacemarkAtom = atom(get =>
  Object.values(get(mapPlacemarksDataMapAtom)).find(one => one.isActive),
)

export const hasActivePlacemarkAtom = atom(get => get(activePlacemarkAtom) !== undefined)

/** The empty text leaves none active. */
export const setActivePlacemarkAtom = atom(null, (get, set, key: string) => {
  const before = get(activePlacemarkAtom)
  // The old mark is cleared before the new one is set. In the other order, a second tap on the
  // active placemark would leave it inactive.
  if (before) set(mapPlacemarksDataMapAtom, held => marked(held, before.key, {isActive: false}))
  set(mapPlacemarksDataMapAtom, held => marked(held, key, {isActive: true}))
})

export const setViewedPlacemarkAtom = atom(null, (_get, set, key: string) =>
  set(mapPlacemarksDataMapAtom, held => marked(held, key, {isViewed: true})),
)

/** Takes one order off a placemark; the placemark goes with its last. */
export const hideItemFromPlacemarkAtom = atom(null, (get, set, key: string) => {
  const {[key]: placemark, ...others} = get(mapPlacemarksDataMapAtom)
  if (!placemark) return
  // A cluster of 2 becomes a cluster of 1 and stays; a cluster of 1 goes, as a pin does.
  const hasMore = placemark.placemarkType === 'Cluster' && placemark.count > 1
  // The position list is not touched and may still name the key, so its readers must allow for a
  // missing record.
  set(
    mapPlacemarksDataMapAtom,
    hasMore ? {...others, [key]: {...placemark, count: placemark.count - 1}} : others,
  )
})
