import type {ComponentProps} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {possibleZoom} from '~/platform/map/camera'
import {Button, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16LocationSolid, Icon24Minus, Icon24Plus} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

const LOOK = {variant: 'tertiary', size: 's', iconOnly: true} as const

/** For a map whose owner keeps the zoom. */
export const ZoomBlock = ({zoom, setZoom}: {zoom: number; setZoom(zoom: number): void}) => (
  <ZoomButtons onZoom={step => setZoom(possibleZoom(zoom + step))} />
)

/** Lie over a map, at its right edge. */
export function ZoomButtons({testID = 'map', onZoom}: {testID?: string; onZoom(step: 1 | -1): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={styles.zoomLane}>
      <View style={styles.card}>
        <Button
          {...LOOK}
          noThrottle
          accessibilityLabel="Приблизить"
          testID={`${testID}_zoom_in_button`}
          onPress={() => onZoom(1)}
        >
          <Icon24Plus color={colors.textPrimary} />
        </Button>
        <Button
          {...LOOK}
          noThrottle
          accessibilityLabel="Отдалить"
          testID={`${testID}_zoom_out_button`}
          onPress={() => onZoom(-1)}
        >
          <Icon24Minus color={colors.textPrimary} />
        </Button>
      </View>
    </View>
  )
}

/** Lies over a map, in its bottom right corner. */
export function UserPositionButton({style, onPress}: {style?: StyleProp<ViewStyle>; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={[styles.card, styles.corner, style]}>
      <Button {...LOOK} testID="user_location_button" accessibilityLabel="Где я" onPress={onPress}>
        <Icon16LocationSolid color={colors.textPrimary} />
      </Button>
    </View>
  )
}

/** A large white button over a map; its children are its picture. */
export function SquareButton({style, ...props}: ComponentProps<typeof NativeTouchable>) {
  const styles = useStyleSheet(styleSheet)
  return <NativeTouchable {...props} style={[styles.square, style]} />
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
  square: {
    width: 52,
    height: 52,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.g100,
  },
  corner: {position: 'absolute', right: spaces[4], bottom: spaces[10]},
}))
