import {atom, type PrimitiveAtom} from 'jotai'
import type {KeSearchSnippet, SnippetMap} from '../items/KeSearchSnippet'
import {atomsById} from './atomsById'

/** An atom for each order of a map, to read and to replace. */
export const snippetAtomsOf = (snippetsAtom: PrimitiveAtom<SnippetMap>) =>
  atomsById(orderId =>
    atom(
      get => get(snippetsAtom)[orderId],
      (_get, set, snippet: KeSearchSnippet) => set(snippetsAtom, held => ({...held, [orderId]: snippet})),
    ),
  )
