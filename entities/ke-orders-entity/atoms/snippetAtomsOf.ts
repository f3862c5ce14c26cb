import {atom, type PrimitiveAtom, type WritableAtom} from 'jotai'
import type {KeSearchSnippet, SnippetMap} from '../items/KeSearchSnippet'
import {atomsById} from './atomsById'

type SnippetAtom = WritableAtom<KeSearchSnippet | undefined, [KeSearchSnippet], void>

/** An atom for each order of a map, to read and to replace. */
export function snippetAtomsOf(snippetsAtom: PrimitiveAtom<SnippetMap>) {
  const atoms = atomsById((orderId): SnippetAtom => {
    const snippetAtom = atom(
      get => get(snippetsAtom)[orderId],
      (_get, set, snippet: KeSearchSnippet) => set(snippetsAtom, held => ({...held, [orderId]: snippet})),
    )
    // Or a long scroll leaves an atom behind for every order that has passed.
    snippetAtom.onMount = () => () => atoms.forget(orderId, snippetAtom)
    return snippetAtom
  })
  return atoms
}
