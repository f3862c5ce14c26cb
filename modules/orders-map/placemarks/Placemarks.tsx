/*
 * Turns the position list into map markers, a Pin or a Cluster for each entry, which looks up its
 * own record by key. A tap goes back to the parent with the key for a pin and the whole record for
 * a cluster. The memo wrappers help only as long as the parent passes the same callbacks from
 * render to render.
 */
import {useAtomValue} from 'jotai'
import {memo} from 'react'
import {
  type ClusterPlacemark,
  createMapPlacemarkByIdSelectorAtom,
  mapPlacemarksPositionListAtom,
} from '~/entities/ke-orders-entity'
import {MapMarker} from '~/platform/map'
import {ClusterContent} from './ClusterContent'
import {getDescriptionWidth, ORDERS_MAP_Z_INDEXES, PIN_SIZE, shownLabelOf} from './measures'
import {PinContent} from './PinContent'

interface Props {
  onPinClick(key: string): void
  onClusterClick(cluster: ClusterPlacemark): void
}

/** Each marker reads its own record, so that a change draws that one alone. The active one takes no taps. */
export const Placemarks = memo(function Placemarks({onPinClick, onClusterClick}: Props) {
  return useAtomValue(mapPlacemarksPositionListAtom).map(({key, type}) =>
    type === 'pin' ? (
      <Pin key={key} id={key} onPress={onPinClick} />
    ) : (
      <Cluster key={key} id={key} onPress={onClusterClick} />
    ),
  )
})

const Pin = memo(function Pin({id, onPress}: {id: string; onPress: Props['onPinClick']}) {
  const pin = useAtomValue(createMapPlacemarkByIdSelectorAtom(id))
  // The list and the records are read from different atoms, so an entry may have no record, or one
  // of another kind; then nothing is drawn.
  if (pin?.placemarkType !== 'Pin') return null
  // For a label 70 wide the anchor's x is 12 / 70, about 0.17 of the width from the left. Without
  // a label no anchor is passed.
  const label = shownLabelOf(pin)
  return (
    <MapMarker
      point={pin.coordinates}
      zIndex={ORDERS_MAP_Z_INDEXES[pin.isActive ? 'activePin' : 'pin']}
      // The dot, at the lower left of its label.
      anchor={label && {x: PIN_SIZE / getDescriptionWidth(label), y: 0.9}}
      onPress={() => !pin.isActive && onPress(id)}
    >
      <PinContent data={pin} />
    </MapMarker>
  )
})

const Cluster = memo(function Cluster({id, onPress}: {id: string; onPress: Props['onClusterClick']}) {
  const cluster = useAtomValue(createMapPlacemarkByIdSelectorAtom(id))
  if (cluster?.placemarkType !== 'Cluster') return null
  return (
    <MapMarker
      point={cluster.coordinates}
      zIndex={ORDERS_MAP_Z_INDEXES[cluster.isActive ? 'activeCluster' : 'cluster']}
      onPress={() => !cluster.isActive && onPress(cluster)}
    >
      <ClusterContent data={cluster} />
    </MapMarker>
  )
})
