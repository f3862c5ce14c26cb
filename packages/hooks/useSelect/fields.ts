import {compareArray} from '@vandro/utils'

/** A field's name, or a function that reads a value. */
type Field<T> = keyof T | ((item: T) => unknown)

type Equalizer<T> = (next: T | null | undefined, previous: T | null | undefined) => boolean

export const selectFields =
  <T, Name extends keyof T>(names: readonly Name[]) =>
  (item: T) =>
    Object.fromEntries(names.map(name => [name, item[name]])) as Pick<T, Name>

const read = <T>(item: T, field: Field<T>): unknown =>
  typeof field === 'function' ? field(item) : item[field]

const equalizeBy =
  (isFine: (next: unknown, previous: unknown) => boolean) =>
  <T>(fields: readonly Field<T>[]): Equalizer<T> =>
  (next, previous) =>
    fields.every(field => !!next && !!previous && isFine(read(next, field), read(previous, field)))

export const equalizeFields = equalizeBy((next, previous) => next === previous)

/** Sees a difference only where a field has grown or is no longer null: for a counter that may only rise. */
export const moreThanPrevious = equalizeBy(
  (next, previous) => next === null || (previous !== null && !((next as number) > (previous as number))),
)

export const equalizeArrays = <T>(a: readonly T[], b: readonly T[]) => compareArray(a, b)
