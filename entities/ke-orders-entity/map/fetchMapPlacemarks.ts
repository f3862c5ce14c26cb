import {loadPatiently} from '@vandro/ke-common/loading/queryCache'
import {getDefaultStore} from 'jotai'
import {searchVariablesAtom} from '../query/searchQueryAtoms'
import type {MapAreaQuery} from './geometry'
import {chooseMapFilter, logMapFailure, placemarkLoads} from './loadSteps'
import {OrdersMapService} from './OrdersMapService'
import {setMapPlacemarksAtom} from './placemarkAtoms'

interface PlacemarksLoad {
  coordinates: MapAreaQuery
  useSavedFilter?: boolean
}

/** Puts the pins and clusters of an area on the map, unless a newer load has begun. Gives nothing on a failure. */
export async function fetchMapPlacemarks({coordinates, useSavedFilter}: PlacemarksLoad) {
  const atoms = getDefaultStore()
  const attempt = placemarkLoads.begin()
  const search = {...atoms.get(searchVariablesAtom), ...(await chooseMapFilter(useSavedFilter)), coordinates}
  try {
    const placemarks = await loadPatiently(() => OrdersMapService.getMapPlacemarks(search))
    if (attempt.isCurrent()) atoms.set(setMapPlacemarksAtom, placemarks)
    return placemarks
  } catch (error) {
    logMapFailure(error, `Couldn't get placemarks in map by "getMapPlacemarks"`)
    return undefined
  }
}
