import {View} from 'react-native'
import {Button, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16LocationSolid, Icon24Minus, Icon24Plus} from '~/shared/ui/uikit/icons'

const LOOK = {variant: 'tertiary', size: 's', iconOnly: true} as const

/** Lies over a map, at its right edge. The map decides what a zoom beyond its range shows. */
export function ZoomBlock({zoom, setZoom}: {zoom: number; setZoom(zoom: number): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={styles.zoomLane}>
      <View style={styles.card}>
        <Button {...LOOK} noThrottle accessibilityLabel="Приблизить" onPress={() => setZoom(zoom + 1)}>
          <Icon24Plus color={colors.textPrimary} />
        </Button>
        <Button {...LOOK} noThrottle accessibilityLabel="Отдалить" onPress={() => setZoom(zoom - 1)}>
          <Icon24Minus color={colors.textPrimary} />
        </Button>
      </View>
    </View>
  )
}

/** Lies over a map, in its bottom right corner. */
export function UserPositionButton({onPress}: {onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={[styles.card, styles.corner]}>
      <Button {...LOOK} testID="user_location_button" accessibilityLabel="Где я" onPress={onPress}>
        <Icon16LocationSolid color={colors.textPrimary} />
      </Button>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme: {colors, insets, radii, shadows, spaces}}) => ({
  card: {borderRadius: radii.s, backgroundColor: colors.controlTertiary, ...shadows.m},
  zoomLane: {
    position: 'absolute',
    top: insets.top,
    bottom: '25%',
    right: spaces[4],
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
  corner: {position: 'absolute', right: spaces[4], bottom: spaces[10]},
}))
