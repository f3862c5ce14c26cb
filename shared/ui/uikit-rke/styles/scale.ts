import {screen} from '~/platform/screen'

/** The window that sizes were drawn for. */
const BASE = {width: 350, height: 680}

const {width, height} = screen.window()

export const scale = (size: number) => (width / BASE.width) * size

export function verticalScale(size: number, noGrowth = false) {
  const scaled = (height / BASE.height) * size
  return noGrowth ? Math.min(scaled, size) : scaled
}

/** @unreached */
export function moderateScale(size: number, factor = 0.5, noGrowth = false) {
  const scaled = size + (scale(size) - size) * factor
  return noGrowth ? Math.min(scaled, size) : scaled
}
