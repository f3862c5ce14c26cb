import {isOfKind, type KEFormBaseElement} from '../protocol/elementRecords'
import type {KEFormFlatDataNode} from '../protocol/formRecords'

type Elements = readonly KEFormBaseElement[] | null | undefined

/** Depth first, each element before its children. */
export const flattenElements = (elements: Elements): KEFormBaseElement[] =>
  (elements ?? []).flatMap(element => [element, ...flattenElements(element.elements)])

export const getElementKey = ({id, type}: KEFormBaseElement, index = 0) => id || `${type}-${index}`

export const getElementNamePrefix = (prefix: string, index: number) => `${prefix}.${index}.`

/** The value nodes of an element and of all below it, by element id. */
export function getValuesFormElement({
  id,
  value,
  elements,
}: KEFormBaseElement): Record<string, KEFormFlatDataNode> {
  return Object.assign({}, ...(elements ?? []).map(getValuesFormElement), value && {[id ?? '']: value})
}

/** A new copy from its template: only the ids of the values tell it from the other copies. */
export const addIndexToValueIds = <Element extends KEFormBaseElement>(
  element: Element,
  index: number,
): Element => ({
  ...element,
  value: element.value ? {...element.value, id: `${element.value.id}.${index}`} : null,
  elements: (element.elements ?? []).map(child => addIndexToValueIds(child, index)),
})

/** The highest number that ends a value's id after a point, or 0. */
export const getHighestValueIndex = (elements: Elements) =>
  Math.max(0, ...flattenElements(elements).map(({value}) => Number(value?.id.match(/\.(\d+)$/)?.[1] ?? 0)))

/** The map takes every drag, so nothing around it may scroll or slide. */
export const hasAddressMap = (elements: Elements) => !!elements?.some(({type}) => type === 'AddressMap')

/** An input that is missing stays undefined. */
export function extractPositionInputsFromElements(elements: Elements) {
  const all = elements ?? []
  const isLatitude = ({id}: KEFormBaseElement) => !!id?.endsWith('-latitude')
  const isLongitude = ({id}: KEFormBaseElement) => !!id?.endsWith('-longitude')
  return {
    latitudeInput: all.filter(isLatitude).at(-1),
    longitudeInput: all.filter(isLongitude).at(-1),
    otherElements: all.filter(element => !isLatitude(element) && !isLongitude(element)),
  }
}

/** The field name of the first element in error that can be scrolled to. */
export function findElementWithErrorId(elements: Elements, prefix = ''): string | undefined {
  for (const [index, element] of (elements ?? []).entries()) {
    if (isOfKind(element, 'Notice') && element.variant !== 'INNER') continue
    const id = element.id ?? ''
    if (element.error) return prefix + id
    const prefixByKind: Partial<Record<string, string>> = {
      CopyGroup: id,
      Copied: getElementNamePrefix(prefix, index),
    }
    const found = findElementWithErrorId(element.elements, prefixByKind[element.type] ?? prefix)
    if (found !== undefined) return found
  }
}

export const isAnyErrorInElements = (elements: Elements) => flattenElements(elements).some(({error}) => error)
