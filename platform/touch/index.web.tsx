/*
 * Imitates the ripple in a browser with a plain coloured layer that is shown while the press
 * lasts. The layer is put into the one child, before its own children, so no view is added around
 * it.
 */
import {cloneElement, useState} from 'react'
import {StyleSheet, TouchableWithoutFeedback, View} from 'react-native'
import type {RippleTouchable as Contract} from './contract'

export {TouchableHighlight, TouchableOpacity, TouchableWithoutFeedback} from 'react-native'

const USUAL_COLOR = 'rgba(0, 0, 0, 0.12)'

/** The toolkit's own one takes no press in a browser. */
export const RippleTouchable: Contract = ({rippleColor = USUAL_COLOR, isBorderless, children, ...rest}) => {
  const [isPressed, setPressed] = useState(false)
  const highlight = (
    <View style={[StyleSheet.absoluteFill, styles.highlight, {backgroundColor: rippleColor}]} />
  )
  return (
    <TouchableWithoutFeedback
      {...rest}
      onPressIn={event => {
        // These handlers replace those in `rest`, so the caller's must be called from here.
        setPressed(true)
        rest.onPressIn?.(event)
      }}
      onPressOut={event => {
        setPressed(false)
        rest.onPressOut?.(event)
      }}
    >
      {cloneElement(children, {}, isPressed && highlight, children.props.children)}
    </TouchableWithoutFeedback>
  )
}

/**
 * The layer takes on the child's rounded corners and lets presses through to it.
 */
const styles = StyleSheet.create({
  highlight: {borderRadius: 'inherit', pointerEvents: 'none'},
})
