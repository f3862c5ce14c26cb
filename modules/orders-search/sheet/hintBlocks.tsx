/*
 * Draws search hints as wrapping rows of chips. The two exported blocks differ in margins and in
 * what they add to a chip, and leave the rest to Hints, which draws the titles and turns a tap
 * into the hint's query and its position.
 */
import type {ReactElement} from 'react'
import {View, type ViewStyle} from 'react-native'
import {
  type FulltextSuggestEntity,
  getFulltextSuggestEntityIndex,
  type SearchQueryItem,
} from '~/entities/ke-orders-entity'
import {Chip, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16Calendar, Icon16PinMapSolid} from '~/shared/ui/uikit/icons'

interface Props {
  items: FulltextSuggestEntity[]
  /** All hints of the answer: analytics number them through, whichever block shows them. */
  unfilteredItems: FulltextSuggestEntity[]
  /**
   * The query may be missing, as not every hint need carry one, so the receiver has to cope with
   * null and undefined.
   */
  onPress(query: SearchQueryItem[] | null | undefined, hintIndex?: number): void
}

export function FulltextSearchPservicesBlock(props: Props) {
  const styles = useStyleSheet(styleSheet)
  return (
    <Hints {...props} style={styles.services} chipOf={({title}) => ({testID: `${title}_pservice_block`})} />
  )
}

export function FulltextSearchGeoTimeBlock(props: Props) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  function chipOf({type}: FulltextSuggestEntity) {
    // TIME gets the calendar, and any other type, GEO for one, the pin.
    const Icon = type === 'TIME' ? Icon16Calendar : Icon16PinMapSolid
    return {iconLeft: <Icon color={colors.g400} />}
  }
  return <Hints {...props} style={styles.placesAndTimes} chipOf={chipOf} />
}

interface HintsProps extends Props {
  style: ViewStyle
  chipOf(entity: FulltextSuggestEntity): {testID?: string; iconLeft?: ReactElement}
}

/**
 * An empty block draws nothing at all, since even an empty row would leave its margins on the
 * sheet. The type is part of the key because ids need not differ between types.
 */
function Hints({items, unfilteredItems, onPress, style, chipOf}: HintsProps) {
  const styles = useStyleSheet(styleSheet)
  if (items.length === 0) return null
  return (
    <View style={[styles.row, style]}>
      {items.map(entity => (
        <Chip
          {...chipOf(entity)}
          key={`${entity.type}:${entity.id}`}
          size="s"
          onPress={() =>
            onPress(entity.inputToReplace, getFulltextSuggestEntityIndex(entity, unfilteredItems))
          }
        >
          {entity.title}
        </Chip>
      ))}
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[3]},
  services: {marginTop: spaces[4]},
  placesAndTimes: {marginTop: spaces[3], marginBottom: spaces[1]},
}))
