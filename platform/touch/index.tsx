/*
 * Gives Android's native feedback a ripple, in the caller's colour or the phone's usual one, and
 * passes the toolkit's other touchables through.
 */
import {TouchableNativeFeedback} from 'react-native'
import type {RippleTouchable as Contract} from './contract'

export {TouchableHighlight, TouchableOpacity, TouchableWithoutFeedback} from 'react-native'

const {Ripple, SelectableBackground, SelectableBackgroundBorderless} = TouchableNativeFeedback

export const RippleTouchable: Contract = ({rippleColor, isBorderless = false, ...rest}) => {
  // Still a function here: it is called only when no colour is given.
  const usual = isBorderless ? SelectableBackgroundBorderless : SelectableBackground
  const background = rippleColor === undefined ? usual() : Ripple(rippleColor, isBorderless)
  return <TouchableNativeFeedback {...rest} background={background} />
}
