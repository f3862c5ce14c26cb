import type {ReactNode, Ref} from 'react'
import type {View, ViewProps} from 'react-native'

export interface LayoutAnimation {
  /** Rows that the next change moves glide to their new places, in 300 ms with a soft start and end. */
  animateNext(): void
}

/** For lists whose rows glide: their `CellRendererComponent`. */
export type GlidingRow = (props: GlidingRowProps) => ReactNode

interface GlidingRowProps extends ViewProps {
  ref?: Ref<View>
  index: number
  item?: unknown
  cellKey?: string
}
