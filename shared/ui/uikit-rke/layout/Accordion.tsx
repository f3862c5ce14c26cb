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

/** Draws its content twice: the second copy lies off the screen and tells the height to open to. */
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
      <Animated.View style={[styles.clipped, {height}]}>{children}</Animated.View>
      <View aria-hidden style={styles.measuring} onLayout={measure}>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: {alignItems: 'center', justifyContent: 'space-between', paddingRight: 12},
  clipped: {overflow: 'hidden'},
  // To the left, where a browser can't scroll to it.
  measuring: {position: 'absolute', left: -10000, width: '100%'},
})
