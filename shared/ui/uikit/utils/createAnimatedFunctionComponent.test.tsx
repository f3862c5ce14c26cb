/*
 * Draws a function component wrapped for animation, and reads from the page what a shared value
 * has done to its style.
 */
import {act, screen} from '@testing-library/react'
import {makeMutable, useAnimatedStyle} from 'react-native-reanimated'
import {Typography} from '../components/Typography/Typography'
import {renderInKit} from '../testing/renderInKit'
import {createAnimatedFunctionComponent} from './createAnimatedFunctionComponent'

const AnimatedTypography = createAnimatedFunctionComponent(Typography)
const opacity = makeMutable(1)

function Fading() {
  return <AnimatedTypography testID="text" style={useAnimatedStyle(() => ({opacity: opacity.value}))} />
}

test('an animated style reaches the view that a function component draws', async () => {
  jest.useFakeTimers()
  renderInKit(<Fading />)

  // This sets no React state: the new style lands once the faked clock has moved on.
  opacity.value = 0.25
  await act(() => jest.advanceTimersByTimeAsync(50))

  expect(screen.getByTestId('text').style.opacity).toBe('0.25')
})
