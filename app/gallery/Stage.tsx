import {type ComponentType, lazy, Suspense, useMemo} from 'react'
import {Gallery} from './Gallery'
import {GalleryProviders} from './GalleryProviders'
import type {Staged, StagedComponent} from './stagedAtom'

export default function Stage({staged}: {staged: Staged}) {
  return (
    <GalleryProviders>
      {'page' in staged ? <Gallery firstPage={staged.page} /> : <Alone {...staged} />}
    </GalleryProviders>
  )
}

function Alone({name, props}: StagedComponent) {
  const Component = useMemo(() => lazy(() => loadComponent(name)), [name])
  return (
    <Suspense>
      <Component {...props} />
    </Suspense>
  )
}

async function loadComponent(name: string) {
  const kit: Record<string, unknown> = await import('~/shared/ui/uikit')
  const component = kit[name]
  if (!component) throw new Error(`The kit has no component "${name}"`)
  return {default: component as ComponentType<object>}
}
