import {IS_ANDROID} from '@vandro/utils-rn'
import {useAtomValue} from 'jotai'
import type {RefreshControlProps} from 'react-native'
import {isRefreshingOrdersAtom, isSavingQuickFiltersAtom} from '~/entities/ke-orders-entity'
import {PullToRefresh} from '~/platform/pullToRefresh'
import {useTheme} from '~/shared/ui/uikit'

const SPINNER_OFFSET = IS_ANDROID ? 32 : 0

/** On Android the list puts itself inside this control, so every prop is handed on. */
export function BoardRefreshControl(props: Omit<RefreshControlProps, 'refreshing'>) {
  const {colors} = useTheme()
  const isRefreshing = useAtomValue(isRefreshingOrdersAtom)
  // The row of quick filters shows a loading panel of its own.
  const isSavingQuickFilters = useAtomValue(isSavingQuickFiltersAtom)
  return (
    <PullToRefresh
      {...props}
      refreshing={isRefreshing && !isSavingQuickFilters}
      tintColor={colors.g500}
      colors={[colors.g500]}
      progressViewOffset={SPINNER_OFFSET}
    />
  )
}
