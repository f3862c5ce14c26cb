/*
 * Finds a filter by its code and opens a bottom sheet with the list or range editor that suits it.
 * Closing takes two steps: the editor closes the sheet through its ref, and the sheet's onClosed
 * then tells the owner. A code that matches no filter is logged and reported to the owner as
 * closed, without a sheet.
 */
import {logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect, useEffectEvent, useRef} from 'react'
import {
  FILTERS_TAGS,
  isListFilterItem,
  isRangeFilterItem,
  ordersFilterParamsSafeAtom,
} from '~/entities/ke-orders-entity'
import {MicroBottomSheetAsModal, type MicroBottomSheetRef} from '~/shared/ui/uikit'
import {useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import type {FilterSheetProps} from './FiltersModalLayout'
import {ListFilterWrapper} from './ListFilterWrapper'
import {RangeFilterWrapper} from './RangeFilterWrapper'

/** The sheet of one filter, shown while it is mounted. A toggle has none. */
export function FilterItemModal({
  filterItemCode,
  onClose,
  ...mode
}: FilterSheetProps & {filterItemCode: string}) {
  const sheet = useRef<MicroBottomSheetRef>(null)
  const item = useAtomValue(ordersFilterParamsSafeAtom).find(({id}) => id === filterItemCode)
  const {maxHeight} = useSheetHeightLimits()

  const isUnknown = !item
  // Reads the latest onClose and code without being a dependency, so a new onClose from the owner
  // doesn't log the warning again.
  const giveUp = useEffectEvent(() => {
    logger.warn(
      {msgData: {filterItemCode}, tags: FILTERS_TAGS},
      'Не удалось получить элемент фильтра по коду',
    )
    onClose()
  })
  useEffect(() => {
    if (isUnknown) giveUp()
  }, [isUnknown])

  if (!item || !(isListFilterItem(item) || isRangeFilterItem(item))) return null
  // The editor gets the sheet's own close, because calling the owner's onClose directly could
  // unmount the sheet before it has finished closing.
  const body = {...mode, onClose: () => sheet.current?.close()}
  return (
    <MicroBottomSheetAsModal
      ref={sheet}
      isVisible
      type="contentHeight"
      contentContainerStyle={{maxHeight}}
      onClosed={onClose}
    >
      {isListFilterItem(item) ? (
        <ListFilterWrapper {...body} filterItem={item} />
      ) : (
        <RangeFilterWrapper {...body} filterItem={item} />
      )}
    </MicroBottomSheetAsModal>
  )
}
