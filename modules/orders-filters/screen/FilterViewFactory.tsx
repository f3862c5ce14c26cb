/*
 * Turns the list of filters into rows: a summary that opens a sheet, a pair of fields or a switch.
 * The rows read their values from the selection atoms and write back there, so no values pass
 * through the parent. The parent gets only two signals: which list to open and which row has the
 * focus.
 */
import {useAtomValue, useSetAtom} from 'jotai'
import {Pressable, View} from 'react-native'
import {
  type BoardFilterItem,
  isListFilterItem,
  isRangeFilterItem,
  isToggleFilterItem,
  listFiltersAtom,
  setListFiltersAtom,
  setToggleFiltersAtom,
  toggleFiltersAtom,
} from '~/entities/ke-orders-entity'
import {createStyleSheet, InputChip, Switcher, TextRow, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon24ChevronRight} from '~/shared/ui/uikit/icons'
import {RangeFilterItemConnected} from '../range/RangeFilterItem'

interface Props {
  filterList: BoardFilterItem[]
  openListFilterModal(code: string): void
  onRowFocusChange(row: View | null): void
}

/** A row for each filter of a known type. Each writes straight into the selection. */
export const FilterViewFactory = ({filterList, openListFilterModal, onRowFocusChange}: Props) =>
  filterList.map(item => {
    // The id is both the React key and the key of the filter's value in the atoms.
    const {id} = item
    if (isListFilterItem(item)) {
      return <ListFilterItemSummary key={id} filterItem={item} onPress={() => openListFilterModal(id)} />
    }
    if (isRangeFilterItem(item)) {
      return <RangeFilterItemConnected key={id} filterItem={item} onFocusChange={onRowFocusChange} />
    }
    // A filter of an unknown type is left out, so the server can send new types without breaking
    // the screen.
    return isToggleFilterItem(item) ? <ToggleFilterItem key={id} filterItem={item} /> : null
  })

/**
 * Shows the chosen items as chips below the name. A chip can be removed right here, while adding
 * items takes the sheet that the row opens.
 */
function ListFilterItemSummary({filterItem, onPress}: {filterItem: BoardFilterItem; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  const chosen = useAtomValue(listFiltersAtom)[filterItem.id] ?? []
  const setList = useSetAtom(setListFiltersAtom)
  // Writes the whole remaining list, not a single removal: with a, b and c chosen, removing b
  // stores a and c.
  const remove = (removedId: string) =>
    setList({filterCode: filterItem.id, selectedItems: chosen.filter(({id}) => id !== removedId)})

  return (
    <View>
      <Pressable role="button" onPress={onPress}>
        <TextRow trailing={<Icon24ChevronRight color={colors.g450} />} typographyStyle={styles.name}>
          {filterItem.name}
        </TextRow>
      </Pressable>
      {chosen.length > 0 && (
        <View style={styles.chips}>
          {chosen.map(({id, name}) => (
            <InputChip key={id} onClose={() => remove(id)}>
              {name}
            </InputChip>
          ))}
        </View>
      )}
    </View>
  )
}

function ToggleFilterItem({filterItem: {id, name}}: {filterItem: BoardFilterItem}) {
  // The presence of the id decides, not the value behind it, so an entry with an empty text still
  // counts as on. Switching off therefore sends undefined instead of an empty text.
  const isOn = id in useAtomValue(toggleFiltersAtom)
  const setToggle = useSetAtom(setToggleFiltersAtom)
  return (
    <Switcher
      fullWidth
      label={name}
      labelPosition="start"
      checked={isOn}
      onChange={checked => setToggle({filterId: id, description: checked ? (name ?? '') : undefined})}
    />
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  name: {flex: 1},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[2]},
}))
