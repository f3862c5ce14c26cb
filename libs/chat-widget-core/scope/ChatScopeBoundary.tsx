import {ScopeProvider} from 'jotai-scope'
import {type PropsWithChildren, useState} from 'react'
import {handlersCell} from './handlers'
import {optionsCell} from './optionsAtoms'
import {scopedAtoms} from './scopedAtoms'
import {_virtualDataAtom, _virtualHandlersAtom, isVirtualChatAtom} from './virtualChat'

/** Gives one chat its own options, handlers and virtual data. The client and the query cache stay shared. */
export function ChatScopeBoundary({children}: PropsWithChildren) {
  // The engine's atoms are named here: their modules run at first use, too late to register themselves.
  const [atoms] = useState(
    () =>
      new Set([
        optionsCell,
        handlersCell,
        isVirtualChatAtom,
        _virtualDataAtom,
        _virtualHandlersAtom,
        ...scopedAtoms,
      ]),
  )
  return (
    <ScopeProvider atoms={atoms} name="chat-scope">
      {children}
    </ScopeProvider>
  )
}
