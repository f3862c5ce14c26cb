import type {Atom} from 'jotai'
import type {ComponentType, ReactNode, Ref} from 'react'

/** A row of a list that a finger moves out to the left, until nothing of it is left in view. */
export type SwipeableRow = ComponentType<SwipeableRowProps>

interface SwipeableRowProps {
  ref?: Ref<SwipeableRowHandle>
  /** What the row shows. When a list gives the row to another item, it is back in its place at once. */
  itemKey: string
  /** An atom, so that only what follows the finger hears of a change. */
  isEnabledAtom: Atom<boolean>
  /** The row has come to rest out of view, moved by a finger or by `openRight`. Once, until it is closed. */
  onOpen(): void
  children: ReactNode
}

export interface SwipeableRowHandle {
  /** Shows the empty panel on the right, as a finger would. */
  openRight(): void
  close(): void
}
