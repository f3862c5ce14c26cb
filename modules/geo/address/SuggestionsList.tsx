/*
 * Draws a scrolling list of addresses and hands the pressed one to the caller. Found suggestions
 * and saved places are first brought to one row shape, so the drawing depends on their origin only
 * through the optional type. It keeps no state: what is shown follows from the props.
 */
import {Image, ScrollView, StyleSheet, View} from 'react-native'
import type {HintPlace, HintPlaces} from '~/entities/geo'
import {textField} from '~/platform/textField'
import {TOKENS, Typography} from '~/shared/ui/uikit'
import {useEndAboveBar} from '~/shared/ui/uikit/layout'
import {NativeTouchable, R} from '~/shared/ui/uikit-rke'

const SUGGESTION_LIST_ITEM_LOCATOR = 'suggestion_list_item'

enum GeoPointType {
  FAVORITE = 'FAVORITE',
  HISTORY = 'HISTORY',
}

/**
 * A found suggestion has no type and is drawn without an icon.
 */
interface Row extends HintPlace {
  type?: GeoPointType
}

interface Props extends Partial<HintPlaces> {
  suggestions: HintPlace[]
  /** Of the keyboard and of what rides on it: the last rows scroll clear of them. */
  coveredHeight: number
  /**
   * Receives the row itself, so the entry of a saved place also carries its type at run time.
   */
  onSelect(entry: HintPlace): void
}

/** Covers the map. While there are no suggestions it offers the favourite and the recent addresses. */
export function SuggestionsList({suggestions, favorites = [], history = [], coveredHeight, onSelect}: Props) {
  // The sources are never mixed: a single suggestion hides the saved places. An address that is
  // both a favourite and a recent one gives two rows, kept apart by the type in their keys.
  const rows: Row[] =
    suggestions.length > 0
      ? suggestions
      : [
          ...favorites.map(place => ({...place, type: GeoPointType.FAVORITE})),
          ...history.map(place => ({...place, type: GeoPointType.HISTORY})),
        ]
  const content = useEndAboveBar({paddingBottom: coveredHeight})
  // With "always" a tap reaches its row while the keyboard is up, instead of being spent on hiding
  // the keyboard.
  return (
    <View {...textField.keepsFocus} style={[StyleSheet.absoluteFill, styles.layer]}>
      <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={content}>
        {rows.map((row, index) => (
          <GeoPoint
            key={`${row.type}${row.address}${row.location}`}
            {...row}
            withBottomBorder={index < rows.length - 1}
            onPress={() => onSelect(row)}
          />
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * The border belongs to the texts and not to the whole row, so it leaves out the icon.
 */
function GeoPoint({
  address,
  location,
  type,
  withBottomBorder,
  onPress,
}: Row & {withBottomBorder: boolean; onPress(): void}) {
  return (
    <NativeTouchable style={styles.row} onPress={onPress}>
      {type && (
        <Image
          source={type === GeoPointType.FAVORITE ? R.images.icStarOutline : R.images.icClockOutline}
          tintColor={TOKENS.colors.g400}
          style={styles.picture}
        />
      )}
      <View style={[styles.texts, withBottomBorder && styles.border]}>
        <Typography font="BodyL" testID={SUGGESTION_LIST_ITEM_LOCATOR}>
          {address}
        </Typography>
        <Typography font="BodyS" color="g450">
          {location}
        </Typography>
      </View>
    </NativeTouchable>
  )
}

/**
 * The search field of AddressModal is drawn over this layer from 24 down, and the padding starts
 * the rows lower, at 88.
 */
const styles = StyleSheet.create({
  layer: {paddingTop: 88, backgroundColor: TOKENS.colors.g100},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 20},
  picture: {width: 24, height: 24},
  texts: {flex: 1, paddingVertical: 12},
  border: {borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: TOKENS.colors.g300},
})
