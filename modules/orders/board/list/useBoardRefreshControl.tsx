import {IS_ANDROID} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import {isRefreshingOrdersAtom, isSavingQuickFiltersAtom} from '~/entities/ke-orders-entity'
import {PullToRefresh} from '~/platform/pullToRefresh'
import {useTheme} from '~/shared/ui/uikit'

const SPINNER_OFFSET = IS_ANDROID ? 32 : 0

/** An element and not a component: on Android the list puts itself inside, and each step of a scroll would draw one more. */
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
