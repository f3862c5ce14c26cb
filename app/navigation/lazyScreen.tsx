import {type ComponentType, lazy, type ReactElement, Suspense} from 'react'

/** A screen whose code is loaded when it is first opened: `lazyScreen(async () => (await import('~/modules/x')).XScreen)`. */
export const lazyScreen = <Props,>(load: () => Promise<ComponentType<Props>>) =>
  lazy(async () => ({default: await load()}))

/** Every navigator's `screenLayout`: the header and the way back are there while a screen's code is on its way. */
export const awaitScreen = ({children}: {children: ReactElement}) => <Suspense>{children}</Suspense>
