/*
 * Slides a slanted gradient in the background colour across a text, so that the letters seem to
 * fade and come back. The text's layout gives its width, the width starts the effect, and the
 * effect drives the offset that moves the gradient. Before the first layout, or with endless
 * animations switched off, the gradient rests beside the end of the text.
 */
import {useEffect, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated'
import {launchArguments} from '~/platform/launchArguments'
import {createStyleSheet} from '../../theme/createStyleSheet'
import {useStyleSheet} from '../../theme/useStyleSheet'
import {useTheme} from '../../theme/useTheme'
import {EASE_IN_OUT} from '../../tokens/easings'
import {Gradient} from '../Gradient/Gradient'
import {Typography, type TypographyProps} from '../Typography/Typography'

export interface LoaderTextProps extends Omit<TypographyProps, 'style' | 'children'> {
  value?: string
  style?: StyleProp<ViewStyle>
}

const SHEEN_WIDTH = 160
/**
 * The time is the same for any width, so the sheen crosses a longer text faster.
 */
const SWEEP = {duration: 600, easing: EASE_IN_OUT}

/** A waiting text over which a sheen sweeps again and again. */
export function LoaderText({value = 'Ещё чуть-чуть...', style, ...textProps}: LoaderTextProps) {
  const {backgroundPrimary} = useTheme().colors
  const styles = useStyleSheet(styleSheet)
  // 0 stands for "not measured yet" and keeps the effect from starting.
  const [width, setWidth] = useState(0)
  const offset = useSharedValue(0)
  const sweep = useAnimatedStyle(() => ({transform: [{translateX: offset.get()}]}))

  useEffect(() => {
    if (width === 0 || launchArguments.isOn('isDisabledInfinityAnimations')) return
    // withRepeat goes back to the value it started from, so a restart after a change of width has
    // to begin at 0, not where the last sweep was cut off.
    offset.set(0)
    // A text 200 wide sends the sheen to -360: across the text and then its own 160, until it has
    // left on the far side.
    offset.set(withRepeat(withTiming(-(width + SHEEN_WIDTH), SWEEP), -1))
    return () => cancelAnimation(offset)
  }, [width, offset])

  // onLayout stands after the spread props, so a caller's handler can't replace the measuring.
  return (
    <View testID="uiLoaderText" style={[styles.row, style]}>
      <Typography
        font="HeadingS"
        color="textHint"
        {...textProps}
        onLayout={event => setWidth(event.nativeEvent.layout.width)}
      >
        {value}
      </Typography>
      <Animated.View style={sweep}>
        <Gradient
          style={styles.sheen}
          colors={[backgroundPrimary, backgroundPrimary, backgroundPrimary]}
          locations={[20, 50, 80]}
          opacityColors={[0, 0.7, 0]}
        />
      </Animated.View>
    </View>
  )
}

const styleSheet = createStyleSheet(({theme}) => ({
  // Clipped, or the sheen would pale whatever lies above and below the text.
  row: {
    flexDirection: 'row',
    overflow: 'hidden',
    backgroundColor: theme.colors.backgroundPrimary,
    ...theme.INTERNAL_highlightStyle,
  },
  sheen: {
    position: 'absolute',
    top: -60,
    right: -SHEEN_WIDTH,
    width: SHEEN_WIDTH,
    height: 140,
    transform: [{rotate: '150deg'}],
  },
}))
