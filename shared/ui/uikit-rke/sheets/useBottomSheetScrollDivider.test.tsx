/*
 * Mounts the hook on two views and checks their opacity as sizes and scroll events come in.
 */
import {act, render, screen, waitFor} from '@testing-library/react'
import type {LayoutChangeEvent, NativeScrollEvent} from 'react-native'
import Animated from 'react-native-reanimated'
import {useBottomSheetScrollDivider} from './useBottomSheetScrollDivider'

/**
 * Set at each render, so that the test can call the handlers as a sheet would.
 */
let dividers: ReturnType<typeof useBottomSheetScrollDivider>

function Sheet() {
  dividers = useBottomSheetScrollDivider()
  return (
    <>
      <Animated.View testID="divider" style={dividers.topDividerStyle} />
      <Animated.View testID="divider" style={dividers.bottomDividerStyle} />
    </>
  )
}

/**
 * Waits, because opacities change through a timed fade. They are compared as strings, top divider
 * first.
 */
const fadesTo = (...opacities: string[]) =>
  waitFor(() =>
    expect(screen.getAllByTestId('divider').map(divider => divider.style.opacity)).toEqual(opacities),
  )

/**
 * Content of 1000 in a view of 400 can scroll as far as 600.
 */
function scrollTo(y: number) {
  const event = {contentOffset: {y}, contentSize: {height: 1000}, layoutMeasurement: {height: 400}}
  dividers.onScrollWorklet(event as NativeScrollEvent)
}

// Content of 300 fits in 400, so both dividers go. At 590 the visible part ends at 990, exactly
// the default threshold of 10 from the end, which already hides the bottom one.
test('a divider shows at each edge beyond which more content lies', async () => {
  render(<Sheet />)
  act(() => {
    dividers.onLayout({nativeEvent: {layout: {height: 400}}} as LayoutChangeEvent)
    dividers.onContentSizeChange(0, 300)
  })
  await fadesTo('0', '0')
  scrollTo(1)
  await fadesTo('1', '1')
  scrollTo(590)
  await fadesTo('1', '0')
})
