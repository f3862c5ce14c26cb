const defaultComparator = (a: unknown, b: unknown) => a === b

/** With null for the comparator only the lengths are compared. */
export function compareArray<T>(
  a?: readonly T[] | null,
  b?: readonly T[] | null,
  comparator: ((a: T, b: T) => boolean) | null = defaultComparator,
): boolean {
  if (!a || !b) return !a && !b
  if (a === b) return true
  return a.length === b.length && (!comparator || a.every((item, i) => comparator(item, b[i] as T)))
}

export function shallowEqualObjects(a?: object | null, b?: object | null): boolean {
  if (a === b) return true
  if (!a || !b) return false
  const entries = Object.entries(a)
  return (
    entries.length === Object.keys(b).length &&
    entries.every(([key, value]) => Object.hasOwn(b, key) && Reflect.get(b, key) === value)
  )
}

/** @unreached */
export const shallowEqualArraysWithObjects = (a: readonly object[], b: readonly object[]) =>
  compareArray(a, b, shallowEqualObjects)

/** Gives the last result again for as long as the arguments are the same ones. */
export function shallowMemoizeLast<Args extends unknown[], Result>(compute: (...args: Args) => Result) {
  let last: {args: Args; result: Result} | undefined
  return (...args: Args): Result => {
    if (!last || !compareArray(last.args, args)) last = {args, result: compute(...args)}
    return last.result
  }
}
