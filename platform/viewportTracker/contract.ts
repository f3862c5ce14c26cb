import type {ComponentType} from 'react'
import type {ViewProps} from 'react-native'

/** Stands around a scroll area: the views inside it are seen when they are in this area, not just on the screen. */
export type ViewportTracker = ComponentType<ViewProps>

/** A view that tells each time it comes into sight; outside of a tracker only the first time is certain. */
export type ViewportEntry = ComponentType<ViewProps & {onEnter(isFirst: boolean): void}>
