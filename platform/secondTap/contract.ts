import type {ComponentType, PropsWithChildren} from 'react'

/** Stands around the whole app. No sheet, screen or button has to know of it. */
export type SecondTapGuard = ComponentType<PropsWithChildren>

/**
 * For taps that gestures or a map recognise, which on a phone bypass the guard's view: the same callback, deaf to a second
 * tap.
 */
export type HeedSecondTap = <Args extends unknown[]>(
  onTap: ((...args: Args) => void) | undefined,
) => (...args: Args) => void
