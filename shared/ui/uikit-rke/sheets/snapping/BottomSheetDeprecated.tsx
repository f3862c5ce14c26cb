import {usePersistCallback} from '@vandro/hooks'
import clamp from 'lodash/clamp'
import {type PropsWithChildren, useEffect, useMemo, useRef, useState} from 'react'
import {Animated, Easing, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {type Drag, VerticalDrag} from '../VerticalDrag'
import {snapAfterDrag} from './snapAfterDrag'

const SNAP = {duration: 250, easing: Easing.out(Easing.cubic), useNativeDriver: true}

interface Props extends PropsWithChildren {
  /** The heights at which it rests, from the lowest. */
  snapPoints: readonly number[]
  index: number
  /** A drag asks for another index; unless the owner takes it, the sheet goes back. */
  onIndexChange?: (index: number) => void
  onSnapAnimationEnd?: (index: number) => void
  /** It can't be dragged. */
  disabled?: boolean
  /** A short drag is enough to reach the next height. */
  disableStickToNearestSnap?: boolean
  style?: StyleProp<ViewStyle>
  /** Of the layer over the parent that the sheet moves in. */
  wrapperStyle?: StyleProp<ViewStyle>
}

/**
 * A sheet that stays at the bottom of its parent and is dragged from one height to another. Only the map of orders still
 * needs it.
 */
export function BottomSheetDeprecated(props: Props) {
  const {snapPoints, index, disabled, style, wrapperStyle, children} = props
  const lowest = snapPoints[0] ?? 0
  const highest = snapPoints.at(-1) ?? 0
  const restHeight = snapPoints[index] ?? highest
  const isFullyOpen = index >= snapPoints.length - 1

  const [shownHeight] = useState(() => new Animated.Value(restHeight))
  const [isDragged, setDragged] = useState(false)
  const heightAtGrab = useRef(restHeight)
  const reportRest = usePersistCallback((at: number) => props.onSnapAnimationEnd?.(at))

  useEffect(() => {
    if (isDragged) return
    const run = Animated.timing(shownHeight, {...SNAP, toValue: restHeight})
    run.start(({finished}) => finished && reportRest(index))
    return () => run.stop()
  }, [isDragged, index, restHeight, shownHeight, reportRest])

  function grab() {
    setDragged(true)
    // On a phone the height of a running animation arrives a moment later.
    heightAtGrab.current = restHeight
    shownHeight.stopAnimation(height => {
      heightAtGrab.current = height
    })
  }

  function release(drag: Drag) {
    const next = snapAfterDrag({snapPoints, index, drag, sticksToNearest: !props.disableStickToNearestSnap})
    if (next !== index) props.onIndexChange?.(next)
    setDragged(false)
  }

  const translateY = useMemo(() => Animated.multiply(shownHeight, -1), [shownHeight])
  return (
    <View style={[StyleSheet.absoluteFill, styles.wrapper, wrapperStyle]}>
      <VerticalDrag
        up={!disabled && !isFullyOpen}
        down={!disabled && index > 0}
        onStart={grab}
        onMove={distance => shownHeight.setValue(clamp(heightAtGrab.current - distance, lowest, highest))}
        onEnd={release}
      >
        <Animated.View style={[styles.sheet, style, {height: highest, transform: [{translateY}]}]}>
          {children}
        </Animated.View>
      </VerticalDrag>
    </View>
  )
}

const styles = StyleSheet.create({
  wrapper: {overflow: 'hidden', pointerEvents: 'box-none'},
  sheet: {position: 'absolute', top: '100%', left: 0, right: 0, backgroundColor: 'white'},
})
