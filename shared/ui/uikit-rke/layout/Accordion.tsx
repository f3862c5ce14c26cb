/*
 * Folds and unfolds its children under a header. A press flips the open state, which turns the
 * chevron and is reported to the owner, and starts the animated value that goes with it to the
 * clip around the children. The clip reports the height of the content, and a press does nothing
 * until that height is known.
 */
import {type PropsWithChildren, type ReactNode, useEffect, useState} from 'react'
import {Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Drawing} from '../pictures/Drawing'
import {Tokens} from '../tokens/Tokens'
import {FlexRow} from './FlexRow'
import {FoldingClip} from './FoldingClip'

const DURATION = 300

interface Props extends PropsWithChildren {
  header?: ReactNode
  style?: StyleProp<ViewStyle>
  chevronStyle?: StyleProp<ViewStyle>
  /** Called after mounting too. */
  onChangeVisible?: (isOpen: boolean) => void
}

/** A header that a press opens, and what unfolds under it. */
export function Accordion({header, style, chevronStyle, onChangeVisible, children}: Props) {
  const [isOpen, setOpen] = useState(false)
  const [contentHeight, setContentHeight] = useState(0)
  const [spread] = useState(() => new Animated.Value(0))

  // Runs again for a new callback as well, so an owner that wants to hear of changes alone should
  // pass a stable function.
  useEffect(() => {
    onChangeVisible?.(isOpen)
  }, [isOpen, onChangeVisible])

  function toggle() {
    if (!contentHeight) return
    // A press halfway starts from where the value stands and takes the full 300 ms back. The
    // native driver is off because it can't animate layout properties such as height.
    Animated.timing(spread, {toValue: Number(!isOpen), duration: DURATION, useNativeDriver: false}).start()
    setOpen(!isOpen)
  }

  // The pressable comes last in the row and covers it, so controls inside `header` get no touches.
  // Without children there is nothing to unfold, and it is left out.
  return (
    <View style={style}>
      <FlexRow style={styles.header}>
        {header}
        <View style={chevronStyle}>
          <Drawing name={isOpen ? 'chevronUp' : 'chevronDown'} color={Tokens.color.g500} />
        </View>
        {children ? (
          <Pressable role="button" aria-expanded={isOpen} style={StyleSheet.absoluteFill} onPress={toggle} />
        ) : null}
      </FlexRow>
      <FoldingClip isOpen={isOpen} spread={spread} onMeasured={setContentHeight}>
        {children}
      </FoldingClip>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {alignItems: 'center', justifyContent: 'space-between', paddingRight: 12},
})
