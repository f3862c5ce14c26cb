/*
 * Keeps the suggest list together with its loading and failure state. The mount, a pause in
 * typing, a cancel and a reload all go through one load function, which begins an attempt and
 * writes its result only while that attempt is current. Opening a group changes the list in place
 * without a load.
 */
import {useDebouncedCallback, useMount, usePersistCallback} from '@vandro/hooks'
import {createAttempts} from '@vandro/ke-common/account/accountState'
import {DomainEnum, logger} from '@vandro/ke-logger'
import xor from 'lodash/xor'
import {useRef, useState} from 'react'
import type {SuggestItem, SuggestParams} from '~/entities/suggest'
import type {SuggestList} from './choice'

export const SEARCH_THROTTLE_TIMEOUT = 500

/** The items for what the specialist searches. Only the newest load counts; a failed one leaves the list as it is. */
export function useSuggestList({loadData, showLoading = false, onFirstInput, eventListener}: SuggestParams) {
  const [list, setList] = useState<SuggestList>({items: [], openGroups: [], isInitialState: false})
  const [isLoading, setIsLoading] = useState(showLoading)
  // The empty term can fail too, so undefined, and not a falsy value, stands for no failure.
  const [failedTerm, setFailedTerm] = useState<string>()
  const [loads] = useState(createAttempts)
  const isFirstInputHandled = useRef(false)
  const dropPendingSearch = useRef<() => void>(undefined)

  async function loadDataForTerm(term: string) {
    const load = loads.begin()
    setIsLoading(showLoading)
    setFailedTerm(undefined)
    try {
      const items = (await loadData?.(term)) ?? []
      // New items arrive with every group folded.
      if (load.isCurrent()) setList({items, openGroups: [], isInitialState: !term})
    } catch (error) {
      logger.warn(
        {msgData: {error}, tags: [DomainEnum.KE_BOARD, DomainEnum.KE_BOARD_SUGGEST]},
        'Error loadDataForTerm',
      )
      if (load.isCurrent()) setFailedTerm(term)
    }
    // An outdated load must not end the loading state of the newer one.
    if (load.isCurrent()) setIsLoading(false)
  }

  useMount(() => void loadDataForTerm(''))

  const search = usePersistCallback((term: string) => {
    void loadDataForTerm(term)
    // Only typed searches get here, so the loads of the mount, a cancel or a reload do not count
    // as the first input.
    if (!isFirstInputHandled.current) onFirstInput?.()
    isFirstInputHandled.current = true
    eventListener?.onInputChangedThrottled(term)
  })
  const searchLater = useDebouncedCallback(search, SEARCH_THROTTLE_TIMEOUT, [search])

  return {
    list,
    isLoading,
    /** Absent unless the newest load has failed. */
    reload: failedTerm === undefined ? undefined : () => void loadDataForTerm(failedTerm),
    onSearchLineChanged: usePersistCallback((text: string) => {
      dropPendingSearch.current = searchLater(text)
    }),
    onSearchCancelled: usePersistCallback(() => {
      // The waiting search goes first. Otherwise it would start later, become the newest load and
      // replace the items of the empty term.
      dropPendingSearch.current?.()
      void loadDataForTerm('')
    }),
    onGroupPressed({code, items}: SuggestItem) {
      // Toggles the group: with G open, a press on G leaves none open, and a press on H leaves G
      // and H. An item without children changes nothing.
      if (items?.length) setList(shown => ({...shown, openGroups: xor(shown.openGroups, [code])}))
    },
  }
}
