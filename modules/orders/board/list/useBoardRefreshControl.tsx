import {IS_ANDROID} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {isRefreshingOrdersAtom, isSavingQuickFiltersAtom} from '~/entities/ke-orders-entity'
import {PullToRefresh} from '~/platform/pullToRefresh'
import {useTheme} from '~/shared/ui/uikit'

/** Android's spinner comes down from the list's top edge, which lies under the status bar. */
const SPINNER_OFFSET = IS_ANDROID ? 32 : 0

/**
 * Gives an element. On Android the list puts itself inside it, and a component of ours around the two would be drawn
 * anew at each step of a scroll.
 */
export function useBoardRefreshControl(onRefresh: () => void) {
  const {colors} = useTheme()
  const isRefreshing = useAtomValue(isRefreshingOrdersAtom)
  // The row of quick filters shows a loading panel of its own.
  const isSavingQuickFilters = useAtomValue(isSavingQuickFiltersAtom)
  return (
    <PullToRefresh
      onRefresh={onRefresh}
      refreshing={isRefreshing && !isSavingQuickFilters}
      tintColor={colors.g500}
      colors={[colors.g500]}
      progressViewOffset={SPINNER_OFFSET}
    />
  )
}
