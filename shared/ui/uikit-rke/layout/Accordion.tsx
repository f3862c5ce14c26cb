import {type PropsWithChildren, type ReactNode, useEffect, useState} from 'react'
import {
  Animated,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import {Drawing} from '../pictures/Drawing'
import {Tokens} from '../tokens/Tokens'
import {FlexRow} from './FlexRow'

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
  const [height] = useState(() => new Animated.Value(0))

  useEffect(() => {
    onChangeVisible?.(isOpen)
  }, [isOpen, onChangeVisible])

  function measure({nativeEvent}: LayoutChangeEvent) {
    const measured = Math.round(nativeEvent.layout.height)
    if (measured === contentHeight) return
    setContentHeight(measured)
    height.setValue(isOpen ? measured : 0)
  }

  function toggle() {
    if (!contentHeight) return
    Animated.timing(height, {
      toValue: isOpen ? 0 : contentHeight,
      duration: DURATION,
      useNativeDriver: false,
    }).start()
    setOpen(!isOpen)
  }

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
      <Animated.View aria-hidden={!isOpen} style={[styles.clipped, {height}]}>
        <View style={styles.content} onLayout={measure}>
          {children}
        </View>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {alignItems: 'center', justifyContent: 'space-between', paddingRight: 12},
  clipped: {overflow: 'hidden'},
  // Out of the flow, so that it has its full height while it is folded.
  content: {position: 'absolute', left: 0, right: 0},
})
