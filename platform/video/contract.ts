import type {ComponentType} from 'react'

/** Plays a clip without sound or controls, again and again, while it is drawn. It covers its parent. */
export type LoopingVideo = ComponentType<{uri: string}>
