import type {GeoPlace} from './GeoPlace'

const MOST_FOUND = 10
const MOST_SUGGESTED = 5

export interface Saved {
  selectedProfileGeoLeave: GeoPlace[]
  isOnlyOwnCitySelected: boolean
  /** The places are those of a save of which no load has told yet: it may have failed. */
  isUnconfirmed?: boolean
}

/** What one opening of the editor has changed. */
export interface Edits {
  /** Added, the newest first. */
  currentSelectedItems: GeoPlace[]
  /** Saved places that were removed. */
  unselectedGeoPlacesIds: string[]
}

export const NO_EDITS: Edits = {currentSelectedItems: [], unselectedGeoPlacesIds: []}

const holds = (places: GeoPlace[], id: string) => places.some(place => place.id === id)

/** The own city alone is no chip and no chosen id: it would cover all its districts, and none could be added. */
const selectedItemsOf = (saved: Saved) => (saved.isOnlyOwnCitySelected ? [] : saved.selectedProfileGeoLeave)

export function choiceOf(
  saved: Saved,
  {currentSelectedItems: added, unselectedGeoPlacesIds: removed}: Edits,
) {
  const kept = selectedItemsOf(saved).filter(({id}) => !removed.includes(id) && !holds(added, id))
  const selectedItems = [...kept, ...added]
  const isEdited = added.length > 0 || removed.length > 0
  return {
    /** Without edits the same is sent again, and the whole city stays chosen. */
    placesToSave: isEdited ? selectedItems : saved.selectedProfileGeoLeave,
    selectedItemsIds: selectedItems.map(({id}) => id),
    visibleSelectedItems: [...added, ...kept],
    isWholeCity: saved.isOnlyOwnCitySelected && removed.length === 0,
    canBeSaved: isEdited || !!saved.isUnconfirmed,
  }
}

/** A saved place gets its chip back where it stood; one that had none is added like any other. */
export const withPlace = (saved: Saved, edits: Edits, place: GeoPlace): Edits => ({
  unselectedGeoPlacesIds: edits.unselectedGeoPlacesIds.filter(id => id !== place.id),
  currentSelectedItems: holds(selectedItemsOf(saved), place.id)
    ? edits.currentSelectedItems
    : [place, ...edits.currentSelectedItems],
})

export const withoutPlace = (saved: Saved, edits: Edits, id: string): Edits => ({
  unselectedGeoPlacesIds: [
    ...edits.unselectedGeoPlacesIds,
    ...(holds(selectedItemsOf(saved), id) ? [id] : []),
  ],
  currentSelectedItems: edits.currentSelectedItems.filter(place => place.id !== id),
})

export const withoutAll = (saved: Saved): Edits => ({
  unselectedGeoPlacesIds: saved.selectedProfileGeoLeave.map(({id}) => id),
  currentSelectedItems: [],
})

export const foundToShow = (found: GeoPlace[], edits: Edits, chosenIds: string[]) =>
  found
    .filter(({id}) => !holds(edits.currentSelectedItems, id))
    .slice(0, MOST_FOUND)
    .map(place => ({
      ...place,
      isSelected: chosenIds.some(id => id === place.id || place.parentIds?.includes(id)),
    }))

export const suggestedToShow = (similar: GeoPlace[], chosenIds: string[]) =>
  similar.filter(({id}) => !chosenIds.includes(id)).slice(0, MOST_SUGGESTED)
