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
  /** Of the metro lines that are drawn before the name. */
  lineColors?: {fillColor?: string; outlineColor?: string}[]
  /** Set on every item that has been chosen. */
  removable?: boolean
}

const searchable = (text: string) => text.toLowerCase().replaceAll('ё', 'е')

/** Copies of the items whose names hold the text. No screen reaches it: the server searches. */
export const filterValues = (items: SuggestItem[] | null | undefined, text: string): SuggestItem[] =>
  (items ?? [])
    .filter(({name}) => searchable(name).includes(searchable(text)))
    .map(item => ({...item, type: item.type ?? SuggestItemTypes.CELL}))

/** Marks the first item of this code, in place. @unreached */
export function setSelectedValue(items: SuggestItem[], {code}: SuggestItem) {
  const found = items.find(item => item.code === code)
  if (found) found.isSelected = true
  return items
}
