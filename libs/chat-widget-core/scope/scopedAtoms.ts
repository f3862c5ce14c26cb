import type {Atom} from 'jotai'

const scopedAtoms = new WeakSet<Atom<unknown>>()

export const isScopedAtom = (atom: Atom<unknown>) => scopedAtoms.has(atom)

/** Gives each chat its own copy of the atom. What reads or writes such an atom has to be registered too. */
export function registerScopedAtom<Scoped extends Atom<unknown>>(atom: Scoped) {
  scopedAtoms.add(atom)
  return atom
}
