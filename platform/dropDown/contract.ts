import type {ComponentType, ReactNode} from 'react'

/** A choice from the phone's own list of options. The children are what is seen of it while it is closed. */
export type DropDown = ComponentType<DropDownProps>

interface DropDownProps {
  options: readonly {label: string; value: string}[]
  /** The value of the chosen option. */
  selected: string
  onChange(value: string): void
  testID?: string
  children: ReactNode
}
