import type {KEFormBaseElement} from '../../protocol/elementRecords'
import type {MaybeNode} from '../../values/nodes'
import {getElementValue} from '../../values/nodes'

const EMPTY_ERROR = 'Введите данные'

type Elements = KEFormBaseElement[]

/** An element of a Modal's working list. `isOwnError` tells the Modal's error from one that the server has sent. */
type Checked = KEFormBaseElement & {isOwnError?: boolean}

/** Copies only what changes: a set of tags starts afresh whenever its list is another one. */
function mapElements(elements: Elements, depth: number, change: (element: Checked) => Checked): Elements {
  const mapped = elements.map(element => {
    const changed = change(element)
    const children =
      depth > 1 && element.elements ? mapElements(element.elements, depth - 1, change) : element.elements
    return children === element.elements ? changed : {...changed, elements: children}
  })
  return mapped.every((element, index) => element === elements[index]) ? elements : mapped
}

/** The check and the restore reach the Modal's elements and their direct children only. */
const CHECKED_DEPTH = 2

const withoutOwnError = (element: Checked): Checked =>
  element.isOwnError ? {...element, error: null, isOwnError: false} : element

export const syncModalElementsWithFormValues = (elements: Elements, getNode: (id: string) => MaybeNode) =>
  mapElements(elements, Number.POSITIVE_INFINITY, element => {
    const value = element.id ? getNode(element.id) : undefined
    return value && value !== element.value ? {...element, value} : element
  })

/** A required 0 or false counts as empty. */
export function validateModalElements(elements: Elements, isHidden: (id: string) => boolean) {
  let isValid = true
  const checked = mapElements(elements, CHECKED_DEPTH, element => {
    const {id, isRequired, value, error} = element
    if (!id || !isRequired || isHidden(id) || getElementValue(value)) return withoutOwnError(element)
    isValid = false
    return error === EMPTY_ERROR ? element : {...element, error: EMPTY_ERROR, isOwnError: true}
  })
  return {checked, isValid}
}

/** Puts the snapshot's values back into the list, and tells of each. */
export const restoreModalElements = (
  elements: Elements,
  snapshot: Record<string, MaybeNode>,
  onRestore: (id: string, value: MaybeNode) => void,
) =>
  mapElements(elements, CHECKED_DEPTH, element => {
    const value = element.id ? snapshot[element.id] : undefined
    if (!element.id || !value) return element
    onRestore(element.id, value)
    return {...withoutOwnError(element), value}
  })
