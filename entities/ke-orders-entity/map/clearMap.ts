import {getDefaultStore} from 'jotai'
import {placemarkLoads, sheetLoads} from './loadSteps'
import {setMapPlacemarksAtom} from './placemarkAtoms'

/** For a map that closes: neither its placemarks nor a late answer or failure may meet the next opening. */
export function clearMap() {
  sheetLoads.end()
  placemarkLoads.end()
  getDefaultStore().set(setMapPlacemarksAtom, {clusters: [], pins: []})
}
