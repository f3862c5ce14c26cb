/*
 * Names the three directions of one curve; `Easing.ease` itself already starts slowly.
 */
import {Easing} from 'react-native-reanimated'

export const EASE_IN = Easing.ease

export const EASE_IN_OUT = Easing.inOut(Easing.ease)

export const EASE_OUT = Easing.out(Easing.ease)
