/*
 * Lists the specialties as rows, each with an optional price text and status marks. A tap first
 * reports the service counts of the row, then opens the list of that specialty, handing on the
 * redirectTo that the screen was given. List and rows take their styles from one sheet at the
 * bottom, and the row insets from the search suggestions.
 */
import {upperFirst} from '@vandro/utils'
import {FlatList, View} from 'react-native'
import type {OverviewItem} from '~/entities/specialties'
import {createStyleSheet, DefaultAutoSuggestItem, TOKENS, useStyleSheet} from '~/shared/ui/uikit'
import {Icon24AlertCircle, Icon24ChevronRight, Icon24LockSolid} from '~/shared/ui/uikit/icons'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {CONSTRAINTS} from '~/shared/ui/uikit-rke'
import {SECTION_ITEM_TITLE_LOCATOR} from '../locators'
import {openSpecialtyList} from '../openSpecialtyList'
import {SpecialtiesEditorAnalytics} from '../SpecialtiesEditorAnalytics'
import {rowInsets} from '../search/SuggestItem'

interface Props {
  specialties: OverviewItem[]
  redirectTo?: string
}

export function SectionItemList({specialties, redirectTo}: Props) {
  const styles = useStyleSheet(styleSheet)

  function open(item: OverviewItem) {
    // A count that is absent is reported as 0, so in the event it looks the same as a specialty
    // with no such services.
    SpecialtiesEditorAnalytics.ViewModeEditServices(
      item.id,
      item.totalServicesCount ?? 0,
      item.selectedServicesCount ?? 0,
      item.servicesWithSpecifiedPriceCount ?? 0,
    )
    openSpecialtyList(item.id, {redirectTo})
  }

  // useEndAboveBar is a hook called inside the props. That works because this list is returned on
  // each render; putting it behind a condition would change the order of hooks.
  return (
    <FlatList
      data={specialties}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={useEndAboveBar(styles.clearOfAddButton)}
      renderItem={({item, index}) => <SectionItem item={item} index={index} onPress={() => open(item)} />}
    />
  )
}

/**
 * Blocked outranks unconfigured. An item with both flags shows the lock and the chevron, without
 * the alert icon, and loses its price text too.
 */
function SectionItem({item, index, onPress}: {item: OverviewItem; index: number; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {id, title, priceInfo, isBlocked, isUnconfiguredByPrep} = item
  const color = TOKENS.colors.g500
  return (
    <DefaultAutoSuggestItem
      testID={SECTION_ITEM_TITLE_LOCATOR}
      item={{text: title, description: isBlocked ? undefined : upperFirst(priceInfo ?? '')}}
      itemKey={id}
      index={index}
      style={rowInsets}
      trailing={
        <View style={styles.marks}>
          {!!isBlocked && <Icon24LockSolid color={color} />}
          {!isBlocked && !!isUnconfiguredByPrep && <Icon24AlertCircle color={color} />}
          <Icon24ChevronRight color={color} />
        </View>
      }
      onSuggestionSelected={onPress}
    />
  )
}

/**
 * The bottom padding is the height of the floating button plus a gap, so the last row can be
 * scrolled out from under it.
 */
const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  clearOfAddButton: {paddingBottom: spaces[6] + CONSTRAINTS.FAB_SIZE},
  marks: {flexDirection: 'row', gap: spaces[1]},
}))
