/*
 * Shows stations as chips, with coloured markers where the colours are known. A long list starts
 * cut short, and a last chip unfolds it or folds it again.
 */
import {useState} from 'react'
import {View} from 'react-native'
import type {MetroLine} from '~/entities/order'
import {Chip, createStyleSheet, MetroGroup, useStyleSheet} from '~/shared/ui/uikit'
import {Icon16ChevronDown, Icon16ChevronUp} from '~/shared/ui/uikit/icons'

const SHOWN_AT_FIRST = 6

/** The stations near an address. */
export function MetroList({lines}: {lines: MetroLine[]}) {
  const styles = useStyleSheet(styleSheet)
  // Zero or less means that everything fits. With 8 stations it is 2: six chips and "ещё 2". With
  // 6 it is 0, and there is no chip to unfold the list.
  const hiddenCount = lines.length - SHOWN_AT_FIRST
  // The count sets only the first state. A list that grows past the limit later stays unfolded
  // until the user folds it.
  const [isCollapsed, setIsCollapsed] = useState(hiddenCount > 0)
  return (
    <View style={styles.chips}>
      {(isCollapsed ? lines.slice(0, SHOWN_AT_FIRST) : lines).map(({name, colors}, position) => (
        <Chip
          // biome-ignore lint/suspicious/noArrayIndexKey: two stations may share a name.
          key={position}
          size="s"
          variant="secondary"
          iconLeft={!!colors?.length && <MetroMarkers colors={colors} />}
        >
          {name}
        </Chip>
      ))}
      {hiddenCount > 0 && (
        <Chip
          size="s"
          variant="tertiary"
          iconRight={isCollapsed ? <Icon16ChevronDown /> : <Icon16ChevronUp />}
          onPress={() => setIsCollapsed(!isCollapsed)}
        >
          {isCollapsed ? `ещё ${hiddenCount}` : 'скрыть'}
        </Chip>
      )}
    </View>
  )
}

/**
 * A colour may come with or without its `#`: both `FF0000` and `#FF0000` end up as `#FF0000`.
 */
export const MetroMarkers = ({colors}: {colors: string[]}) => (
  <MetroGroup data={colors.map(code => ({color: code.startsWith('#') ? code : `#${code}`, type: 'fill'}))} />
)

const styleSheet = createStyleSheet(({theme: {spaces}}) => ({
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: spaces[1], marginTop: spaces[2]},
}))
