/*
 * Lays out stations as chips that wrap onto further lines, each with its lines' markers before the
 * title. It keeps no selection: a press reports the station's `id` to the owner.
 */
import {StyleSheet, Text, View} from 'react-native'
import {MetroGroup} from '~/shared/ui/uikit/components/MetroGroup/MetroGroup'
import type {MetroLineColors} from '~/shared/ui/uikit/components/MetroGroup/metroMarkers'
import {TOKENS} from '~/shared/ui/uikit/tokens/TOKENS'
import {NativeTouchable} from '../touchables/NativeTouchable'
import {METRO_ITEM_LOCATOR} from './frame/locators'
import {presetStyles} from './frame/presetStyles'

interface Props<Id> {
  /**
   * An `id` must not repeat within the list, as it is the React key too. Missing, null or empty
   * `lineColors` leave out the markers together with their margin.
   */
  items: readonly {id: Id; title: string; lineColors?: readonly MetroLineColors[] | null}[]
  /**
   * Without it the chips are still touchables, but a press does nothing.
   */
  onPressItem?: (id: Id) => void
}

export function MetroListItemPreset<Id extends string | number>({items, onPressItem}: Props<Id>) {
  return (
    <View style={styles.list}>
      {items.map(({id, title, lineColors}) => (
        <NativeTouchable
          key={id}
          style={styles.chip}
          testID={METRO_ITEM_LOCATOR}
          onPress={() => onPressItem?.(id)}
        >
          {lineColors?.length ? (
            <MetroGroup data={MetroGroup.getMetroItemDataByColor(lineColors)} style={styles.lines} />
          ) : null}
          <Text style={presetStyles.title}>{title}</Text>
        </NativeTouchable>
      ))}
    </View>
  )
}

/**
 * Each chip brings a margin of 8 on the right and below, which adds to the list's padding of 4: 12
 * points remain at the bottom, and at least 12 on the right.
 */
const styles = StyleSheet.create({
  list: {flexDirection: 'row', flexWrap: 'wrap', padding: 4, paddingLeft: 8},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 8,
    marginRight: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: TOKENS.colors.g200,
  },
  lines: {marginRight: 8},
})
