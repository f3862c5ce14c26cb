import {
  type GestureResponderEvent,
  type NativeSyntheticEvent,
  StyleSheet,
  View,
  type ViewProps,
} from 'react-native'
import {pile} from '../window/pile'
import type {SecondTapGuard as Guard, HeedSecondTap} from './contract'
import {createSecondTapRule, type Pressed, SLOP, type Tap} from './secondTap'

export {asBackArrow, asButton} from './secondTap'

const rule = createSecondTapRule()
/** The finger that is on the screen, or was the last to be. */
let touch: {tap: Tap; isSecond: boolean} | undefined

function begin(event: GestureResponderEvent) {
  pile.noteTouch()
  const {pageX: x, pageY: y, timestamp: at} = event.nativeEvent
  // A phone's views answer as a browser's elements do; the toolkit's type is older than that.
  const target = event.target as unknown as Pressed
  const tap = {target, x, y, at}
  touch = {tap, isSecond: rule.isSecond(tap)}
  // Only a field has this. A second tap may focus one, as in a browser.
  if (touch.isSecond && !('isFocused' in target)) event.stopPropagation()
  return false
}

function end({nativeEvent: {pageX, pageY}}: GestureResponderEvent) {
  if (!touch || touch.isSecond) return
  const isDrag = Math.hypot(pageX - touch.tap.x, pageY - touch.tap.y) > SLOP
  if (!isDrag) rule.note(touch.tap)
}

/** A field's change passes through all views around it, as a touch does. A switch tells of its own in the same way. */
const typing = {
  onChangeCapture({nativeEvent}: NativeSyntheticEvent<{text?: string}>) {
    if (nativeEvent.text !== undefined) rule.noteTyping()
  },
} as ViewProps

/**
 * Is asked first who takes a touch, and lets nobody else be asked about a second tap. It doesn't take that touch
 * itself, or no list inside would scroll by it.
 */
export const SecondTapGuard: Guard = ({children}) => (
  <View {...typing} style={styles.app} onStartShouldSetResponderCapture={begin} onTouchEnd={end}>
    {children}
  </View>
)

export const heedSecondTap: HeedSecondTap =
  onTap =>
  (...args) => {
    if (touch?.isSecond) return
    // The gesture has taken the finger from the view, which hears of no end.
    if (touch) rule.note(touch.tap)
    onTap?.(...args)
  }

const styles = StyleSheet.create({app: {flex: 1}})
