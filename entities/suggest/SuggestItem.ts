export const SuggestItemTypes = {
  CELL: 'cell',
  GROUP: 'group',
  SECTION: 'section',
  MULTI_SELECT: 'multiSelect',
} as const

/** One row of the suggest screen. */
export interface SuggestItem {
  /** Two items of one code are the same choice. */
  code: string
  name: string
  type?: (typeof SuggestItemTypes)[keyof typeof SuggestItemTypes]
  isSelected?: boolean
  isDisabled?: boolean
  /** The children of a group or a multi-select. */
  items?: SuggestItem[]
  parentItem?: SuggestItem
}
