import type {Atom} from 'jotai'

/** Further atoms of which each chat has its own copy. A boundary covers those that are here when it mounts. */
export const scopedAtoms = new Set<Atom<unknown>>()

export const registerScopedAtom = (atom: Atom<unknown>) => void scopedAtoms.add(atom)
