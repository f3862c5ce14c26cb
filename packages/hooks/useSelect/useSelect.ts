// No screen reaches this.
import {type DependencyList, useEffect, useState} from 'react'
import {equalizeArrays, equalizeFields, selectFields} from './fields'

interface ListOptions<Item> {
  items: readonly Item[]
  getKey: (item: Item) => unknown
  /** What else the selections depend on. */
  deps?: DependencyList
}

interface SelectOptions<Item, Selection> extends ListOptions<Item> {
  select: (item: Item) => Selection
  equalizer: (next: Selection, previous: Selection | undefined) => boolean
}

/** A selection for each item, which stays the same object while it is equal, so that its row is not drawn again. */
export function useSelect<Item, Selection>(options: SelectOptions<Item, Selection>) {
  const {items, select, equalizer, getKey, deps = []} = options
  const [cache] = useState(() => new Map<unknown, Selection>())

  function selectOnce(item: Item) {
    const key = getKey(item)
    const fresh = select(item)
    if (!equalizer(fresh, cache.get(key))) cache.set(key, fresh)
    return cache.get(key) || fresh
  }

  const [selections, setSelections] = useState(() => items.map(selectOnce))
  // biome-ignore lint/correctness/useExhaustiveDependencies: the functions may be inline; the caller names what they read.
  useEffect(() => {
    const next = items.map(selectOnce)
    if (!equalizeArrays(next, selections)) setSelections(next)
  }, [items, ...deps])

  return selections
}

export const useSelectFields = <Item, Name extends keyof Item>({
  fields,
  ...options
}: ListOptions<Item> & {fields: readonly Name[]}) =>
  useSelect({
    ...options,
    select: selectFields<Item, Name>(fields),
    equalizer: equalizeFields<Pick<Item, Name>>(fields),
  })
