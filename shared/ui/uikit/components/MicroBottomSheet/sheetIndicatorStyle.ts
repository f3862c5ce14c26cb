import type {ViewStyle} from 'react-native'
import {MODAL_HEADER_HANDLER} from '../../utils/MODAL_HEADER_HANDLER'

/** The grab bar on top of a sheet. */
export const sheetIndicatorStyle = (backgroundColor: string): ViewStyle => ({
  width: MODAL_HEADER_HANDLER.WIDTH,
  height: MODAL_HEADER_HANDLER.HEIGHT,
  borderRadius: MODAL_HEADER_HANDLER.BORDER_RADIUS,
  backgroundColor,
  opacity: 0.5,
})
