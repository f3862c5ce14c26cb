/*
 * Shows a header that folds its content open and shut. `isOpen` flips at once on a press, while
 * two animated values, one for the chevron and one for the clip, follow it between 0 and 1. The
 * owner hears of the start with the new state, and of the end with whether the movement was
 * completed.
 */
import {type PropsWithChildren, type ReactNode, useEffect, useState} from 'react'
import {Animated, Easing, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Icon24ChevronDown} from '~/shared/ui/uikit/icons'
import {FoldingClip} from '~/shared/ui/uikit-rke'

const EASING = Easing.bezier(0.4, 0, 0.2, 1)

interface Props extends PropsWithChildren {
  header: ReactNode
  headerTop?: ReactNode
  headerBottom?: ReactNode
  style?: StyleProp<ViewStyle>
  headerStyle?: StyleProp<ViewStyle>
  contentStyle?: StyleProp<ViewStyle>
  animationDuration?: number
  initialExpanded?: boolean
  /** Closes the section, and keeps it so. */
  disabled?: boolean
  onExpandStart?(isOpen: boolean): void
  /** `finished` is false when a later toggle has cut the animation short. */
  onExpandEnd?(isOpen: boolean, finished: boolean): void
}

/** A section of a price table. Unlike that of the older kit it can begin open, and be kept closed. */
export function Accordion({
  animationDuration = 300,
  initialExpanded = false,
  disabled = false,
  children,
  ...props
}: Props) {
  const [isOpen, setOpen] = useState(initialExpanded)
  // Two values, because only the turn can be left to the UI thread.
  const [turn] = useState(() => new Animated.Value(Number(initialExpanded)))
  const [spread] = useState(() => new Animated.Value(Number(initialExpanded)))
  // Without children there is nothing to unfold: the header takes no press and the chevron is left
  // out, just as when disabled.
  const canToggle = !!children && !disabled

  // Closes without a movement. `setValue` also stops a running animation, which then ends as not
  // finished. Lifting `disabled` doesn't reopen the section, since `isOpen` stays false.
  useEffect(() => {
    if (!disabled) return
    setOpen(false)
    turn.setValue(0)
    spread.setValue(0)
  }, [disabled, turn, spread])

  function toggle() {
    const opens = !isOpen
    setOpen(opens)
    props.onExpandStart?.(opens)
    const move = {toValue: Number(opens), duration: animationDuration, easing: EASING}
    // With `stopTogether` off, stopping one of the two doesn't stop the other; the end is reported
    // once, after both have ended.
    Animated.parallel(
      [
        Animated.timing(turn, {...move, useNativeDriver: true}),
        Animated.timing(spread, {...move, useNativeDriver: false}),
      ],
      {stopTogether: false},
    ).start(({finished}) => props.onExpandEnd?.(opens, finished))
  }

  const rotate = turn.interpolate({inputRange: [0, 1], outputRange: ['0deg', '180deg']})
  return (
    <View style={props.style}>
      <Pressable role="button" aria-expanded={isOpen} disabled={!canToggle} onPress={toggle}>
        {props.headerTop}
        <View style={[styles.headerRow, props.headerStyle]}>
          <View style={styles.header}>{props.header}</View>
          {canToggle && (
            <Animated.View style={{transform: [{rotate}]}}>
              <Icon24ChevronDown />
            </Animated.View>
          )}
        </View>
        {props.headerBottom}
      </Pressable>
      <FoldingClip isOpen={isOpen} spread={spread} contentStyle={props.contentStyle}>
        {children}
      </FoldingClip>
    </View>
  )
}

const styles = StyleSheet.create({
  headerRow: {flexDirection: 'row', alignItems: 'center', gap: 8},
  header: {flex: 1},
})
