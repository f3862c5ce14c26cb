/*
 * Measures for sheets, and a full-width handle style that takes no room in the layout.
 */
import {StyleSheet} from 'react-native'

export const BOTTOM_SHEET_BORDER_RADIUS = 28
export const SMALL_SCREEN_BOTTOM_SHEET_BORDER_RADIUS = 24
export const BOTTOM_SHEET_HANDLE_HEIGHT = 40

export const bottomSheetHandleStyles = StyleSheet.create({absolute: {position: 'absolute', width: '100%'}})
