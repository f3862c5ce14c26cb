/**
 * Small list helpers that build their results without changing their arguments. Several accept
 * absent lists, and each of those settles for itself what absence gives: an empty list here,
 * undefined in `mergeArrays`.
 */
export function subtractArrayFromAnother<T>(list?: T[] | null, unwanted?: readonly T[] | null): T[] {
  if (!list) return []
  // Without `unwanted` the caller gets its own array back, not a copy.
  return unwanted ? list.filter(item => !unwanted.includes(item)) : list
}

export const flatten = <T>(lists: readonly (readonly T[])[]): T[] => lists.flat()

/**
 * A `Set` keeps the first occurrence, so [2, 1] and [1, 3] give [2, 1, 3].
 */
export const getArrayWithUniqElements = <T>(...lists: (readonly T[])[]) => Array.from(new Set(flatten(lists)))

/**
 * An empty list is not an absent one: [] and [1] give [1].
 */
export const mergeArrays = <T>(a?: readonly T[] | null, b?: readonly T[] | null) =>
  a && b ? getArrayWithUniqElements(a, b) : undefined

export const inArray = <T>(list: readonly T[], value: unknown): value is T => list.includes(value as T)

export const takeLast = <T>(list: readonly T[]) => list.at(-1)

/** By code units, not by the alphabet of a language: "ё" comes after "я". */
export const createAlphabeticalSortFunction =
  <T>(getKey: (item: T) => string) =>
  (x: T, y: T) => {
    const [a, b] = [getKey(x).toLowerCase(), getKey(y).toLowerCase()]
    if (a === b) return 0
    return a < b ? -1 : 1
  }
