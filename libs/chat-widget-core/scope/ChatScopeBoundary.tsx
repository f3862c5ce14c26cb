import {type Atom, createStore, Provider, useStore} from 'jotai'
import {type PropsWithChildren, useState} from 'react'
import {isScopedAtom} from './scopedAtoms'

type Store = ReturnType<typeof useStore>

/** The scoped atoms live in a store of their own. All others are those of the app, whatever they are made of. */
function createScope(shared: Store): Store {
  const own = createStore()
  const homeOf = (atom: Atom<unknown>) => (isScopedAtom(atom) ? own : shared)
  return {
    get: atom => homeOf(atom).get(atom),
    set: (atom, ...change) => homeOf(atom).set(atom, ...change),
    sub: (atom, listener) => homeOf(atom).sub(atom, listener),
  }
}

/** Gives one chat its own options, handlers and virtual data. The client and the query cache stay shared. */
export function ChatScopeBoundary({children}: PropsWithChildren) {
  const shared = useStore()
  const [store] = useState(() => createScope(shared))
  return <Provider store={store}>{children}</Provider>
}
