import {useAtomValue} from 'jotai'
import {lazy, type PropsWithChildren, Suspense} from 'react'
import {stagedAtom} from './stagedAtom'

/** The gallery is a file of its own, fetched only here. */
const Stage = lazy(() => import('./Stage'))

/** Draws its children, or in their place what was staged of the kit. */
export function KitStage({children}: PropsWithChildren) {
  const staged = useAtomValue(stagedAtom)
  if (!staged) return children
  return (
    <Suspense>
      <Stage staged={staged} />
    </Suspense>
  )
}
