/*
 * Reads the measured frame, or one side of it, out of a layout event.
 */
import type {LayoutChangeEvent} from 'react-native'

export const getLayoutInfo = (event: LayoutChangeEvent) => event.nativeEvent.layout

export const getLayoutHeight = (event: LayoutChangeEvent) => event.nativeEvent.layout.height

export const getLayoutWidth = (event: LayoutChangeEvent) => event.nativeEvent.layout.width
