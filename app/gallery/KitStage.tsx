import {useAtomValue} from 'jotai'
import {lazy, type PropsWithChildren, Suspense, useState} from 'react'
import {stagedAtom, stageFromLaunchArguments} from './stagedAtom'

/** The gallery is a file of its own, fetched only here. */
const Stage = lazy(() => import('./Stage'))

/** Draws its children, or in their place what was staged of the kit, also by the launch arguments. */
export function KitStage({children}: PropsWithChildren) {
  // Once, and before the first frame: the app must not start in the place of what is staged.
  useState(stageFromLaunchArguments)
  const staged = useAtomValue(stagedAtom)
  if (!staged) return children
  return (
    <Suspense>
      <Stage staged={staged} />
    </Suspense>
  )
}
