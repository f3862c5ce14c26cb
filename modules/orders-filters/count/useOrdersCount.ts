/*
 * Counts the orders for a selection once it has stood still for half a second. Each change cancels
 * the waiting timer and disowns a request already on its way, so changes at 0 and 300 ms lead to
 * one request, at 800 ms.
 */
import {chooseErrorLogLevel} from '@vandro/ke-logger'
import {getDefaultStore} from 'jotai'
import {useEffect, useState} from 'react'
import {
  convertSelectedValuesForFiltersInput,
  FILTERS_TAGS,
  type FilterSelectedValues,
  getOrdersCount,
  searchVariablesAtom,
} from '~/entities/ke-orders-entity'

/** So long the selection has to stand still. */
const ORDER_COUNT_REQUEST_TIMEOUT_MS = 500

export interface OrdersCount {
  /** Absent when it couldn't be had. */
  orderCount?: number
  isLoadingCount: boolean
}

/** How many orders a selection that isn't saved yet would find. */
export function useOrdersCount(selection: FilterSelectedValues, isEnabled = true): OrdersCount {
  // Starts as loading when enabled, which covers the pause before the first request.
  const [count, setCount] = useState<OrdersCount>({isLoadingCount: isEnabled})

  useEffect(() => {
    if (!isEnabled) return
    let isNewest = true
    const timer = setTimeout(async () => {
      // The previous number stays in the state until the new one is there.
      setCount(shown => ({...shown, isLoadingCount: true}))
      const orderCount = await requestCount(selection)
      if (isNewest) setCount({orderCount, isLoadingCount: false})
    }, ORDER_COUNT_REQUEST_TIMEOUT_MS)
    return () => {
      // Clearing the timer can't stop a request that has been sent; the flag drops its late
      // answer.
      isNewest = false
      clearTimeout(timer)
    }
  }, [selection, isEnabled])

  return count
}

async function requestCount(selection: FilterSelectedValues) {
  try {
    const filter = convertSelectedValuesForFiltersInput(selection)
    // The filter comes last, so it replaces any filter among the current search variables.
    return await getOrdersCount({...getDefaultStore().get(searchVariablesAtom), filter})
  } catch (error) {
    chooseErrorLogLevel({error, tags: FILTERS_TAGS}, 'Не удалось получить количество заказов по фильтру')
    return undefined
  }
}
