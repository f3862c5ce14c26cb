/*
 * Checks how the height of the safe bottom decides the kind of bar, and with it the margin that is
 * added.
 */
import {addBottomMargin} from './windowInsets'

/**
 * The five margins all differ, so picking the wrong one changes the sum.
 */
const MARGINS = {
  insetAndroidWithNavigationBar: 1,
  insetAndroidWithGestureBar: 4,
  insetAndroidWithoutBars: 16,
  insetIOSWithBottomBar: 2,
  insetIOSWithoutBars: 12,
}

// On Android 34 and 35 lie on either side of the limit: 34 + 4 = 38, but 35 + 1 = 36.
test.each([
  ['android', 0, 'androidWithoutBars', 16],
  ['android', 34, 'androidGestureBar', 38],
  ['android', 35, 'androidNavigationBar', 36],
  ['ios', 0, 'iosWithoutBars', 12],
  ['ios', 34, 'iosBottomBar', 36],
] as const)('on %s a safe bottom of %i means %s', (osName, safeBottom, state, bottom) => {
  expect(addBottomMargin(osName, {top: 24, bottom: safeBottom}, MARGINS)).toEqual({
    top: 24,
    bottom,
    additionalBottom: bottom - safeBottom,
    state,
  })
})
