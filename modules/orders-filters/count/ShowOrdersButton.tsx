import {located, plural} from '@vandro/utils'
import {Button} from '~/shared/ui/uikit'
import type {OrdersCount} from './useOrdersCount'

function labelOf(count?: number) {
  if (count === undefined) return 'Показать'
  return count ? `Показать ${count} ${plural(count, 'заказ', 'заказа', 'заказов')}` : 'Ничего не найдено'
}

interface Props extends OrdersCount {
  testID: string
  onPress(): void
}

/** Applies the filters, also when they find nothing, and without waiting for the count. */
export const ShowOrdersButton = ({orderCount, isLoadingCount, testID, onPress}: Props) => (
  <Button {...located(testID)} loading={isLoadingCount} pressableWhileLoading onPress={onPress}>
    {labelOf(orderCount)}
  </Button>
)
