import type {Provider, ReactElement, ReactNode} from 'react'

export interface Size {
  width: number
  height: number
}

/** How far the phone's own bars and the camera reach into the screen, in points. */
export interface Insets {
  top: number
  bottom: number
  left: number
  right: number
}

export interface Screen {
  /** The whole screen, also when the app has only a part of it: the kit chooses its sizes by it. */
  size(): Size
  /** What the app has of it now. To follow it while drawing, take the toolkit's `useWindowDimensions`. */
  window(): Size & {fontScale: number}
  /** Known before anything is drawn, for what is measured once at the start. */
  initialInsets(): Insets
  /** As they are now. To follow them while drawing, take `useInsets`. */
  insets(): Insets
}

/** Stands around the whole app: `useInsets`, navigation and sheets read the insets from it. */
export type ScreenProvider = (props: {children: ReactNode}) => ReactElement

export type UseInsets = () => Insets

/** Around what has fewer insets than the screen, because something around it keeps clear of a bar already. */
export type InsetsProvider = Provider<Insets | null>
