import {getDefaultStore} from 'jotai'
import {findClusterIdByCoordinates, findPlacemarkPinByOrderId} from './MapPlacemark'
import {hideItemFromPlacemarkAtom, mapPlacemarksAtom} from './placemarkAtoms'
import {ordersMapSnippetsByIdAtom} from './sheetAtoms'

/** Takes a refused order off the map: its own pin, or else one from the count of the cluster that it lies in. */
export function hidePlacemarkByOrderId(orderId?: string) {
  if (!orderId) return
  const atoms = getDefaultStore()
  const placemarks = atoms.get(mapPlacemarksAtom)
  const point = atoms.get(ordersMapSnippetsByIdAtom)[orderId]?.coordinates
  const key =
    findPlacemarkPinByOrderId(orderId, placemarks) ??
    findClusterIdByCoordinates(point, placemarks.clusters)?.key
  if (key) atoms.set(hideItemFromPlacemarkAtom, key)
}
