import {createContext, useContext, useSyncExternalStore} from 'react'
import type {KEFormBaseElement} from '../protocol/elementRecords'
import type {Fields} from './createFields'
import type {StepState} from './createStepState'

/** Where in a step an element stands: on the page itself, or in one copy of a copy group. */
export interface Place {
  step: StepState
  fields: Fields
  /** "group.2." in the third copy. It changes when a copy above is deleted. */
  namePrefix: string
  /** Stands before modal and sync ids, which all copies have alike. It never changes, and is empty on the page. */
  scope: string
  /** The Modal elements of the copy. Any other modal id means one of the page. */
  modalIds: readonly unknown[]
}

export const PlaceContext = createContext<Place | null>(null)

export function usePlace() {
  const place = useContext(PlaceContext)
  if (!place) throw new Error('An element must be drawn within a form')
  return place
}

/** Draws again only when what `select` gives is no longer identical. */
export const useStepValue = <Value>(select: (place: Place) => Value) => {
  const place = usePlace()
  return useSyncExternalStore(place.step.subscribe, () => select(place))
}

export const useIsHidden = ({id}: KEFormBaseElement) => useStepValue(({step}) => step.isHidden(id))

export function useVisibleElements(elements: KEFormBaseElement[]) {
  const marks = useStepValue(({step}) => elements.map(({id}) => (step.isHidden(id) ? '-' : '+')).join(''))
  return elements.filter((_element, index) => marks[index] === '+')
}
