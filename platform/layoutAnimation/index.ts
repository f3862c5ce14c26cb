/*
 * Asks React Native to animate its next layout change over 300 ms, with a soft start and end.
 */
import {LayoutAnimation as ToolkitLayoutAnimation} from 'react-native'
import type {LayoutAnimation} from './contract'

const DURATION_MS = 300

export const layoutAnimation: LayoutAnimation = {
  animateNext(property) {
    const {configureNext, create} = ToolkitLayoutAnimation
    configureNext(create(DURATION_MS, 'easeInEaseOut', property))
  },
}
