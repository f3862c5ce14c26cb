import {useAtomValue} from 'jotai'
import {ActivityIndicator, StyleSheet} from 'react-native'
import {isLoadingMoreOrdersAtom} from '~/entities/ke-orders-entity'
import {useTheme} from '~/shared/ui/uikit'
import {
  BOTTOM_OFFSET_FOR_LISTING,
  LoadingMoreForListing,
} from '~/shared/ui/uikit-rke/loaders/LoadingMoreForListing'
import {INDENTS} from '~/shared/ui/uikit-rke/styles/INDENTS'

interface Props {
  /** The board's first load still runs, although there are rows to show. */
  isFirstLoading: boolean
  tabBarHeigth: number
}

/** They float over the end of the list, above the tab bar. */
export function ListSpinners({isFirstLoading, tabBarHeigth}: Props) {
  const {colors} = useTheme()
  const isLoadingMore = useAtomValue(isLoadingMoreOrdersAtom)
  const offset = tabBarHeigth + INDENTS.NEW_PADDING_HALVED
  return (
    <>
      {isFirstLoading && (
        <ActivityIndicator
          size="large"
          color={colors.g500}
          style={[styles.large, {bottom: offset + BOTTOM_OFFSET_FOR_LISTING}]}
        />
      )}
      <LoadingMoreForListing isLoading={isLoadingMore} contentOffset={offset} />
    </>
  )
}

const styles = StyleSheet.create({large: {position: 'absolute', alignSelf: 'center'}})
