/*
 * Lays out the controls in three layers: the search field with the filter button, the chips, and a
 * loading strip. The last two fold away by themselves, so the height of the whole follows its
 * content. The parent opens the filter screen; the rest is handled by the parts.
 */
import {located} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {type BoardType, isSavingQuickFiltersAtom} from '~/entities/ke-orders-entity'
import {createStyleSheet, useStyleSheet} from '~/shared/ui/uikit'
import {QuickFilterChips} from '../chips/QuickFilterChips'
import {AnimatedLoadingPanel} from './AnimatedLoadingPanel'
import {FilterScreenButton} from './FilterScreenButton'
import {QuickFulltext} from './QuickFulltext'

/** Also its label, by which tests on a phone find it. */
const ROW_LOCATOR = 'quick_filter_row'

interface Props {
  /**
   * When left out, the filter button and the chips each fall back to the board of new orders.
   */
  boardType?: BoardType
  /**
   * Applied after the row's own style, so it can override the full width.
   */
  style?: StyleProp<ViewStyle>
  /** Opens the filter screen. */
  onFilterButtonPress(): void
}

/** The search and filter controls above a list of orders. */
export function QuickFiltersRow({boardType, style, onFilterButtonPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  // True while quick filters are being saved, and the strip below the chips is open for that time.
  const isLoading = useAtomValue(isSavingQuickFiltersAtom)
  return (
    <View {...located(ROW_LOCATOR)} style={[styles.row, style]}>
      <View style={styles.line}>
        <QuickFulltext boardType={boardType} />
        <FilterScreenButton boardType={boardType} onPress={onFilterButtonPress} />
      </View>
      <QuickFilterChips boardType={boardType} />
      <AnimatedLoadingPanel isLoading={isLoading} />
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {width: '100%'},
  line: {
    height: spaces[14],
    flexDirection: 'row',
    alignItems: 'center',
    gap: spaces[2],
    paddingHorizontal: spaces[4],
  },
}))
