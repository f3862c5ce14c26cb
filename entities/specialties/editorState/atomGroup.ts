/*
 * Small helpers for state kept in a group of jotai atoms: reading the group as one object, writing
 * an atom from outside React, and dropping a key from a record.
 */
import {type Atom, atom, getDefaultStore, type PrimitiveAtom, type SetStateAction} from 'jotai'

type ValuesOf<Atoms> = {[Name in keyof Atoms]: Atoms[Name] extends Atom<infer Value> ? Value : never}

/** One atom with the values of a whole group, under their names. */
export const valuesAtomOf = <Atoms extends Record<string, Atom<unknown>>>(atoms: Atoms) =>
  atom(
    get =>
      Object.fromEntries(Object.entries(atoms).map(([name, one]) => [name, get(one)])) as ValuesOf<Atoms>,
  )

/**
 * Writes to the default store, so components under a Provider with another store won't see the
 * change.
 */
export const setterOf =
  <Value>(target: PrimitiveAtom<Value>) =>
  (update: SetStateAction<Value>) =>
    getDefaultStore().set(target, update)

/**
 * Leaves the given record untouched, as state updates need: {a: 1, b: 2} without "a" gives a new
 * {b: 2}.
 */
export function withoutKey<Value>(record: Record<string, Value>, key: string) {
  const {[key]: _removed, ...rest} = record
  return rest
}
