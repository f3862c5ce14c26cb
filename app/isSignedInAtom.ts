import {atom} from 'jotai'

/** True until the servers deny a request. */
export const isSignedInAtom = atom(true)
