import {type SuggestItem, SuggestItemTypes, type SuggestParams} from '~/entities/suggest'

// A choice is a list of items in the order in which they were chosen, each code at most once.

const holds = (items: SuggestItem[], {code}: SuggestItem) => items.some(item => item.code === code)

const without = (items: SuggestItem[], removed: SuggestItem[]) => items.filter(item => !holds(removed, item))

export const asChosen = (items: SuggestItem[]) => items.map(item => ({...item, removable: true}))

const areAllChildrenSelected = ({items = []}: SuggestItem, chosen: SuggestItem[]) =>
  items.every(child => holds(chosen, child))

/** The choice after a tap on an item; nothing when the limit refuses it. */
export function choiceAfterTap(chosen: SuggestItem[], tapped: SuggestItem, rules: SuggestParams) {
  const {isSingleChoice, isVoidAllowed = true, multiChoiceLimit} = rules
  if (tapped.type === SuggestItemTypes.MULTI_SELECT) {
    const children = tapped.items ?? []
    return areAllChildrenSelected(tapped, chosen)
      ? without(chosen, children)
      : [...chosen, ...asChosen(without(children, chosen))]
  }
  if (isSingleChoice) return asChosen([tapped])
  if (holds(chosen, tapped)) return isVoidAllowed || chosen.length > 1 ? without(chosen, [tapped]) : chosen
  return multiChoiceLimit && chosen.length >= multiChoiceLimit
    ? undefined
    : [...chosen, ...asChosen([tapped])]
}

/** The loaded items, each open group followed by its children. */
export const unfolded = (items: SuggestItem[], openGroups: string[]): SuggestItem[] =>
  items.flatMap(item => [
    item,
    ...(openGroups.includes(item.code) ? unfolded(item.items ?? [], openGroups) : []),
  ])

export interface SuggestList {
  items: SuggestItem[]
  openGroups: string[]
  /** The items are those for the empty term. */
  isInitialState: boolean
}

/** The rows of the screen. A group counts as selected while it is open. */
export function getDisplayObjects(
  list: SuggestList,
  chosen: SuggestItem[],
  params: SuggestParams,
): SuggestItem[] {
  const {initialSelectedItems: initial = [], groupSelectedAtTop = true} = params
  const items = unfolded(list.items, list.openGroups)
  const rows = groupSelectedAtTop
    ? [
        ...initial.filter(item => list.isInitialState || holds(items, item)),
        ...withoutEmptySections(without(items, initial)),
      ]
    : items

  function isSelected(item: SuggestItem) {
    if (item.type === SuggestItemTypes.GROUP) return list.openGroups.includes(item.code)
    return (
      holds(chosen, item) ||
      (item.type === SuggestItemTypes.MULTI_SELECT && areAllChildrenSelected(item, chosen))
    )
  }

  return rows.map(item => ({
    ...item,
    isSelected: isSelected(item),
    isDisabled: (initial.find(({code}) => code === item.code) ?? item).isDisabled,
  }))
}

const withoutEmptySections = (items: SuggestItem[]) =>
  items.filter(({type}, index) => {
    const next = items[index + 1]
    return type !== SuggestItemTypes.SECTION || (next && next.type !== SuggestItemTypes.SECTION)
  })
