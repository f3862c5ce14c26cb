/*
 * Lays segments in a row and slides a card under the active one. The control holds no choice of
 * its own: a tap only reports an index, and the card moves once the owner passes a new
 * `activeIndex`. The card waits for the first layout, because its width comes from the measured
 * one.
 */
import {Children, type PropsWithChildren, useEffect, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {Segment, SegmentChoice} from './Segment'

/** The children are `SegmentedControl.Item`s, in the order of their indexes. */
export interface SegmentedControlProps extends PropsWithChildren {
  activeIndex: number
  onChange?: (index: number) => void
  variant?: 'light' | 'dark'
  style?: StyleProp<ViewStyle>
}

/**
 * Used by both the style and the width sum, which must agree.
 */
const BORDER = 2
const SLIDE_MS = 200

export function SegmentedControl({
  activeIndex,
  onChange,
  variant = 'light',
  style,
  children,
}: SegmentedControlProps) {
  const styles = useStyleSheet(styleSheet)
  const [width, setWidth] = useState(0)
  // `toArray` leaves out null and false, so an item switched off by a condition takes no share.
  const count = Children.toArray(children).length
  // A width of 304 with three segments gives (304 - 4) / 3 = 100, and index 2 then puts the card
  // at 200. Before the layout, or with a single segment, 0 means no card.
  const cardWidth = width > 0 && count > 1 ? (width - 2 * BORDER) / count : 0

  const offset = useSharedValue(0)
  const slide = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}))
  useEffect(() => {
    offset.set(withTiming(cardWidth * activeIndex, {duration: SLIDE_MS}))
  }, [offset, cardWidth, activeIndex])

  return (
    <View
      style={[styles.control, styles[variant], style]}
      onLayout={event => setWidth(event.nativeEvent.layout.width)}
    >
      {cardWidth > 0 && <Animated.View style={[styles.card, {width: cardWidth}, slide]} />}
      <SegmentChoice value={onChange}>{children}</SegmentChoice>
    </View>
  )
}

SegmentedControl.Item = Segment

const styleSheet = createStyleSheet(({theme}) => ({
  control: {
    flexDirection: 'row',
    borderWidth: BORDER,
    borderColor: 'transparent',
    borderRadius: theme.radii.s + BORDER,
    ...theme.INTERNAL_highlightStyle,
  },
  light: {backgroundColor: theme.colors.backgroundSecondary},
  dark: {backgroundColor: theme.colors.g280},
  card: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    borderRadius: theme.radii.s,
    backgroundColor: theme.colors.controlTertiary,
  },
}))
