/*
 * Draws the controls that lie over a map: zoom buttons at the right edge with a corner for other
 * content below them, a position button and a large square one. The zoom buttons report only a
 * step, and `ZoomBlock` turns it into a new zoom for an owner that keeps one. They share a style
 * sheet built from the theme, and the containers around the zoom buttons let touches through to
 * the map.
 */
import type {ComponentProps, ReactNode} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {possibleZoom} from '~/platform/map/camera'
import {Button, createStyleSheet, useStyleSheet, useTheme} from '~/shared/ui/uikit'
import {Icon16LocationSolid, Icon24Minus, Icon24Plus} from '~/shared/ui/uikit/icons'
import {NativeTouchable} from '~/shared/ui/uikit-rke/touchables/NativeTouchable'

/**
 * `as const` keeps the literal types, which the spread into `Button` relies on.
 */
const LOOK = {variant: 'tertiary', size: 's', iconOnly: true} as const

interface ZoomBlockProps {
  zoom: number
  /**
   * Gets the zoom after `possibleZoom`, not the raw sum: at zoom 10 a press on plus passes 11
   * through it first.
   */
  setZoom(zoom: number): void
  children: ReactNode
}

/** For a map whose owner keeps the zoom. */
export const ZoomBlock = ({zoom, setZoom, children}: ZoomBlockProps) => (
  <ZoomButtons onZoom={step => setZoom(possibleZoom(zoom + step))}>{children}</ZoomButtons>
)

interface ZoomButtonsProps {
  /**
   * Prefix of both buttons' test ids: the default gives `map_zoom_in_button` and
   * `map_zoom_out_button`.
   */
  testID?: string
  /**
   * A direction, not a zoom, so a map that keeps its own camera can apply it to the current
   * position.
   */
  onZoom(step: 1 | -1): void
  /** Stands below them, in the map's corner. */
  children?: ReactNode
}

/** Lie over a map, at its right edge. */
export function ZoomButtons({testID = 'map', onZoom, children}: ZoomButtonsProps) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={styles.lane}>
      <View style={styles.zoom}>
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
      <View style={styles.corner}>{children}</View>
    </View>
  )
}

export function UserPositionButton({style, onPress}: {style?: StyleProp<ViewStyle>; onPress(): void}) {
  const styles = useStyleSheet(styleSheet)
  const {colors} = useTheme()
  return (
    <View style={[styles.card, style]}>
      <Button {...LOOK} testID="user_location_button" accessibilityLabel="Где я" onPress={onPress}>
        <Icon16LocationSolid color={colors.textPrimary} />
      </Button>
    </View>
  )
}

/** A large white button over a map; its children are its picture. */
export function SquareButton({style, ...props}: ComponentProps<typeof NativeTouchable>) {
  // `style` is taken out of the props so that it adds to the square's own style instead of
  // replacing it.
  const styles = useStyleSheet(styleSheet)
  return <NativeTouchable {...props} style={[styles.square, style]} />
}

/**
 * The lane spans the map's height. The corner takes at least a quarter of it and the zoom block
 * grows into the rest, centring its card there: in a lane 400 high the corner has 100 or more.
 * With `box-none` a container ignores touches itself while its children still get them.
 */
const styleSheet = createStyleSheet(({theme: {colors, insets, radii, shadows, spaces}}) => ({
  card: {borderRadius: radii.s, backgroundColor: colors.controlTertiary, ...shadows.m},
  lane: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    right: spaces[4],
    // On a low map the space above the buttons goes first.
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
  zoom: {flexGrow: 1, justifyContent: 'center', marginTop: insets.top, pointerEvents: 'box-none'},
  corner: {
    minHeight: '25%',
    justifyContent: 'flex-end',
    paddingTop: spaces[2],
    paddingBottom: spaces[10],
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
}))
