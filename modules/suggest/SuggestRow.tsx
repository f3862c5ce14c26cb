/*
 * Draws one row of a suggest list: a section heading, a group that folds, or an item that can be
 * chosen. It holds no state: the item carries its own flags, and a press hands the item back to
 * the owner. Rows are memoised on the item alone, so a long list redraws only those whose item has
 * changed.
 */
import {memo} from 'react'
import {shallowEqual} from 'react-redux'
import {type SuggestItem, SuggestItemTypes} from '~/entities/suggest'
import {createStyleSheet, MetroGroup, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {getMetroItemDataByColor} from '~/shared/ui/uikit/components/MetroGroup/metroMarkers'
import {Icon24ChevronDown, Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {CircleCheckbox, CircleCheckboxState, NativeTouchable, Text, Typography} from '~/shared/ui/uikit-rke'

interface Props {
  item: SuggestItem
  isSingleChoice: boolean
  /** Must keep its identity: a changed one doesn't draw the row again. */
  onPress(item: SuggestItem): void
}

/**
 * Compares the item's fields one level deep. An item changed in place would not be redrawn, and an
 * array field such as lineColors must keep its identity for the row to be skipped.
 */
const suggestViewItemsAreEqual = (before: Props, now: Props) => shallowEqual(before.item, now.item)

export const SuggestRow = memo(function SuggestRow(props: Props) {
  const styles = useStyleSheet(styleSheet)
  const {type, name} = props.item
  // A section is plain text and doesn't respond to presses.
  if (type === SuggestItemTypes.SECTION) return <Text style={styles.section}>{name}</Text>
  return type === SuggestItemTypes.GROUP ? (
    <SuggestGroupItemView {...props} />
  ) : (
    <SuggestItemView {...props} />
  )
}, suggestViewItemsAreEqual)

function SuggestGroupItemView({item, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  // For a group, isSelected sets the direction of the chevron, not a tick.
  const Chevron = item.isSelected ? Icon24ChevronDown : Icon24ChevronRight
  return (
    <NativeTouchable style={[styles.row, styles.group]} onPress={() => onPress(item)}>
      <Chevron color={colors.g300} />
      <Text style={styles.name}>{item.name}</Text>
    </NativeTouchable>
  )
}

function SuggestItemView({item, isSingleChoice, onPress}: Props) {
  const styles = useStyleSheet(styleSheet)
  const {isSelected, isDisabled, lineColors} = item
  // In a single choice an unselected item shows no circle at all, unless its type is MULTI_SELECT.
  // In a multiple choice the circle is always there.
  const hasCheckbox = !isSingleChoice || isSelected || item.type === SuggestItemTypes.MULTI_SELECT
  // Matters only for a selected item: disabled and selected looks locked, while disabled and
  // unselected looks like any unselected one, though its press is ignored.
  const chosenState = isDisabled ? CircleCheckboxState.DISABLED : CircleCheckboxState.SELECTED
  return (
    <NativeTouchable
      style={[styles.row, item.parentItem && styles.child]}
      onPress={() => !isDisabled && onPress(item)}
    >
      {lineColors && <MetroGroup data={getMetroItemDataByColor(lineColors)} style={styles.lines} />}
      <Text style={styles.name}>{item.name}</Text>
      {hasCheckbox && (
        <CircleCheckbox
          pointerEvents="none"
          state={isSelected ? chosenState : CircleCheckboxState.NOT_SELECTED}
        />
      )}
    </NativeTouchable>
  )
}

/**
 * The row's own padding comes first in the style arrays, so group and child override its left
 * side.
 */
const styleSheet = createStyleSheet(({theme: {colors, spaces}}) => ({
  section: {...Typography.title.s.bold, marginTop: spaces[6], marginBottom: spaces[3], marginHorizontal: 10},
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: spaces[4],
    backgroundColor: colors.g100,
  },
  group: {paddingLeft: spaces[6], gap: spaces[4]},
  // In line with the name of its group.
  child: {paddingLeft: 65},
  lines: {marginRight: spaces[1]},
  name: {flex: 1, marginVertical: spaces[4], marginRight: spaces[2]},
}))
