/*
 * Draws the status and the title, and shrinks both smoothly in compact mode. The inner view is
 * measured and scaled by a transform, which leaves its layout as it was; the outer frame therefore
 * gets a height multiplied by the same scale.
 */
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated'
import {createStyleSheet, Divider, getLayoutHeight, Typography, useStyleSheet} from '~/shared/ui/uikit'
import {useColorNamed} from '../useColorNamed'
import type {OfferDescription} from './offerRecords'

const COMPACT_SCALE = 0.7
const SCALING = {duration: 100}

interface Props extends Pick<OfferDescription, 'statusBlock' | 'title'> {
  showDivider?: boolean
  /** Shrinks, to leave room for the keyboard. */
  compact?: boolean
}

export function OfferModalHeader({statusBlock, title, showDivider = false, compact = false}: Props) {
  const styles = useStyleSheet(styleSheet)
  const color = useColorNamed()(statusBlock?.color || 'SUCCESS_500')
  // Zero means not measured yet: the frame then has no fixed height and the content is not scaled.
  const [naturalHeight, setNaturalHeight] = useState(0)
  const scale = useSharedValue(1)
  useEffect(() => scale.set(withTiming(compact ? COMPACT_SCALE : 1, SCALING)), [compact, scale])

  // A content of 76 gives a frame of 76 * 0.7 = 53.2 in compact mode.
  const frame = useAnimatedStyle(
    () => (naturalHeight ? {height: naturalHeight * scale.get()} : {}),
    [naturalHeight],
  )
  const scaled = useAnimatedStyle(
    () => ({transform: [{scale: naturalHeight ? scale.get() : 1}]}),
    [naturalHeight],
  )

  // The inner view is the one measured, since the frame would only report the height that was set
  // on it.
  return (
    <View>
      <Animated.View style={[styles.frame, frame]}>
        <Animated.View
          style={[styles.content, scaled]}
          onLayout={event => setNaturalHeight(getLayoutHeight(event))}
        >
          {!!statusBlock?.title && (
            <Typography font="BodyL" color="inherit" style={{color}}>
              {statusBlock.title}
            </Typography>
          )}
          {!!title && <Typography font="HeadingM">{title}</Typography>}
        </Animated.View>
      </Animated.View>
      <Divider style={{opacity: Number(showDivider)}} />
    </View>
  )
}

/**
 * Shrinking towards the top left keeps the text at the corner where the frame stays; around the
 * centre it would drift away from it.
 */
const styleSheet = createStyleSheet(({theme: {grids, spaces}}) => ({
  frame: {overflow: 'hidden', marginHorizontal: grids.containerHorizontalContent},
  content: {gap: spaces[1], paddingBottom: spaces[3], transformOrigin: 'top left'},
}))
