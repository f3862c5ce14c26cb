import {type GestureResponderEvent, StyleSheet, View} from 'react-native'
import type {SecondTapGuard as Guard, HeedSecondTap} from './contract'
import {createSecondTapRule, type Pressed, type Tap} from './secondTap'

export {asBackArrow, asButton} from './secondTap'

/** A finger that has gone further drags. */
const SLOP = 10

const rule = createSecondTapRule()
/** The finger that is on the screen, or was the last to be. */
let touch: {tap: Tap; isSecond: boolean; isDrag: boolean} | undefined

const tapOf = ({target, nativeEvent: {pageX, pageY, timestamp}}: GestureResponderEvent): Tap => ({
  // A phone's views answer as a browser's elements do; the toolkit's type is older than that.
  target: target as unknown as Pressed,
  x: pageX,
  y: pageY,
  at: timestamp,
})

function begin(event: GestureResponderEvent) {
  const tap = tapOf(event)
  touch = {tap, isSecond: rule.isSecond(tap), isDrag: false}
}

function move({nativeEvent: {pageX, pageY}}: GestureResponderEvent) {
  if (touch && Math.hypot(pageX - touch.tap.x, pageY - touch.tap.y) > SLOP) touch.isDrag = true
}

function end() {
  if (touch && !touch.isSecond && !touch.isDrag) rule.note(touch.tap)
}

/** Takes the second tap itself, before anything in it is asked. */
export const SecondTapGuard: Guard = ({children}) => (
  <View
    style={styles.app}
    onStartShouldSetResponderCapture={event => {
      begin(event)
      return !!touch?.isSecond
    }}
    onTouchMove={move}
    onTouchEnd={end}
  >
    {children}
  </View>
)

export const heedSecondTap: HeedSecondTap =
  onTap =>
  (...args) => {
    if (touch?.isSecond) return
    // The gesture has taken the finger from the view, which hears of no end.
    end()
    onTap?.(...args)
  }

const styles = StyleSheet.create({app: {flex: 1}})
