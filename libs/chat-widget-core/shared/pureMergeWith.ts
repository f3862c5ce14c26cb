import isPlainObject from 'lodash/isPlainObject'

/** Gives the merged value of one key, or nothing to have it merged in the ordinary way. */
export type MergeCustomizer = (merged: unknown, incoming: unknown, key: string) => unknown

export type DeepPartial<Whole> = Whole extends
  | ((...args: never[]) => unknown)
  | readonly unknown[]
  | {$$typeof: unknown}
  ? Whole
  : Whole extends object
    ? {[Name in keyof Whole]?: DeepPartial<Whole[Name]>}
    : Whole

/** Memoised components and elements are plain objects too, but of one piece. */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  isPlainObject(value) && !('$$typeof' in (value as object))

/** Merges records deeply into a new one. Any other value replaces the one before it, unless it is undefined. */
export function pureMergeWith<Result extends object>(
  base: object,
  records: readonly (object | null | undefined)[],
  customizer?: MergeCustomizer,
): Result {
  const result: Record<string, unknown> = {...base}
  for (const [key, incoming] of records.flatMap(record => Object.entries(record ?? {}))) {
    const merged = result[key]
    const custom = customizer?.(merged, incoming, key)
    if (custom !== undefined) result[key] = custom
    else if (isRecord(incoming))
      result[key] = pureMergeWith(isRecord(merged) ? merged : {}, [incoming], customizer)
    else if (incoming !== undefined) result[key] = incoming
  }
  return result as Result
}
