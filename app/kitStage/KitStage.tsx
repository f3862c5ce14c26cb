import {useAtomValue} from 'jotai'
import {type ComponentType, lazy, type PropsWithChildren, Suspense, useMemo} from 'react'
import {stagedComponentAtom} from './stagedComponentAtom'

/** Draws its children, or the one component of the kit that was staged. */
export function KitStage({children}: PropsWithChildren) {
  const staged = useAtomValue(stagedComponentAtom)
  const Component = useMemo(() => staged && loadComponent(staged.name), [staged])
  if (!staged || !Component) return children
  return (
    <Suspense>
      <Component {...staged.props} />
    </Suspense>
  )
}

/** The whole kit is a file of its own, fetched only here. */
function loadComponent(name: string) {
  return lazy(async () => {
    const kit: Record<string, unknown> = await import('~/shared/ui/uikit')
    const component = kit[name]
    if (!component) throw new Error(`The kit has no component "${name}"`)
    return {default: component as ComponentType<object>}
  })
}
