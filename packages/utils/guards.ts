export const keys = <T extends object>(object?: T | null) => Object.keys(object ?? {}) as (keyof T & string)[]

export const hasProp = <Key extends PropertyKey>(value: unknown, key: Key): value is Record<Key, unknown> =>
  typeof value === 'object' && value !== null && key in value

/** `rows.filter(isOfType('type')('ORDER')<OrderRow>())`: the empty call is there to name the type. */
export const isOfType =
  <Key extends PropertyKey>(key: Key) =>
  <const Expected>(expected: Expected) =>
  <T = Record<Key, Expected>>() =>
  (value: unknown): value is T =>
    hasProp(value, key) && value[key] === expected

/** Refuses false, 0 and the empty text too; `checkNonNullable` lets them pass. */
export const nonNullable = <T>(value: T): value is Exclude<NonNullable<T>, false | 0 | ''> => Boolean(value)

export const checkNonNullable = <T>(value: T): value is NonNullable<T> =>
  value !== null && value !== undefined
