import type {MapHandle} from '~/entities/geo'
import type {MapPoint} from '~/entities/ke-orders-entity'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke'
import {BOTTOM_SHEET_TOP_OFFSET, MAP_HEIGHT} from '../sizes'

const ROOM_FOR_MARKER = 40

/** Moves the map up if an open sheet of this height covers the marker. A sheet that leaves no room changes nothing. */
export function raiseAboveSheet(map: MapHandle, marker: MapPoint, sheetHeight: number, onMove: () => void) {
  const lowestPlace = CONSTRAINTS.WINDOW_HEIGHT - sheetHeight - ROOM_FOR_MARKER
  if (lowestPlace < BOTTOM_SHEET_TOP_OFFSET) return
  map.getVisibleRegion(({topRight, bottomLeft}) =>
    map.getCameraPosition(({point}) => {
      const degreesPerPoint = (topRight.lat - bottomLeft.lat) / MAP_HEIGHT
      const rise = topRight.lat - marker.lat - lowestPlace * degreesPerPoint
      if (rise <= 0) return
      onMove()
      map.setCenter({lat: point.lat - rise, lon: point.lon})
    }),
  )
}
