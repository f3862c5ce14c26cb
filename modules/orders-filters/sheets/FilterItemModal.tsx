import {logger} from '@vandro/ke-logger'
import {useAtomValue} from 'jotai'
import {useEffect} from 'react'
import {
  FILTERS_TAGS,
  isListFilterItem,
  isRangeFilterItem,
  ordersFilterParamsSafeAtom,
} from '~/entities/ke-orders-entity'
import {MicroBottomSheetAsModal} from '~/shared/ui/uikit'
import {useSheetHeightLimits} from '~/shared/ui/uikit-rke'
import type {FilterSheetProps} from './FiltersModalLayout'
import {ListFilterWrapper} from './ListFilterWrapper'
import {RangeFilterWrapper} from './RangeFilterWrapper'

/** The sheet of one filter, shown while it is mounted. A toggle has none. */
export function FilterItemModal({filterItemCode, ...sheet}: FilterSheetProps & {filterItemCode: string}) {
  const item = useAtomValue(ordersFilterParamsSafeAtom).find(({id}) => id === filterItemCode)
  const {maxHeight} = useSheetHeightLimits()

  const isUnknown = !item
  useEffect(() => {
    if (!isUnknown) return
    logger.warn(
      {msgData: {filterItemCode}, tags: FILTERS_TAGS},
      'Не удалось получить элемент фильтра по коду',
    )
  }, [isUnknown, filterItemCode])

  if (!item || !(isListFilterItem(item) || isRangeFilterItem(item))) return null
  return (
    <MicroBottomSheetAsModal
      isVisible
      type="contentHeight"
      contentContainerStyle={{maxHeight}}
      onClosed={sheet.onClose}
    >
      {isListFilterItem(item) ? (
        <ListFilterWrapper {...sheet} filterItem={item} />
      ) : (
        <RangeFilterWrapper {...sheet} filterItem={item} />
      )}
    </MicroBottomSheetAsModal>
  )
}
