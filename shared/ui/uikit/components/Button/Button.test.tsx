/*
 * Checks a whole `Button` as drawn in the kit: how many presses it takes, which icon it shows, its
 * size, its label and its tint. Time and screen width are both set by hand, as throttling and
 * fading depend on the one and the button's size on the other. Most cases use the native engine,
 * which is the default, and the last one wraps the button in a `GestureTypeProvider`.
 */
import {act, fireEvent, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils'
import {renderInKit} from '../../testing/renderInKit'
import {setScreenSize} from '../../testing/setScreenSize'
import {Button, type ButtonProps} from './Button'
import {GestureTypeProvider} from './GestureTypeProvider'

function draw(props: ButtonProps) {
  renderInKit(<Button {...props} />)
  return screen.getByTestId('uiButton')
}

const icon = (name: string) => <Text>{name}</Text>

// Some cases narrow the screen to 320, so each test starts again from a width at which buttons
// keep their size.
beforeEach(() => {
  jest.useFakeTimers()
  setScreenSize(412, 915)
})

// With the default throttle of 300 ms the press at 0 is taken, the one at 100 dropped and the one
// at 300 taken again, which makes 2.
test.each<[ButtonProps, number]>([
  [{}, 2],
  [{noThrottle: true}, 3],
  [{throttleTime: 1000}, 1],
  [{disabled: true}, 0],
  [{loading: true}, 0],
  [{loading: true, pressableWhileLoading: true}, 2],
])('of presses at 0, 100 and 300 ms a button with %j takes %i', (props, taken) => {
  const onPress = jest.fn()
  const button = draw({...props, onPress})
  // Each pause follows its click, so pauses of 100 and 200 put the clicks at 0, 100 and 300 ms.
  for (const pause of [100, 200, 0]) {
    fireEvent.click(button)
    act(() => jest.advanceTimersByTime(pause))
  }
  expect(onPress).toHaveBeenCalledTimes(taken)
})

// In the third row `icon` wins over `rightIcon` as the thing drawn, yet the presence of
// `rightIcon` still puts it on the right.
test.each<[string, ButtonProps]>([
  ['<Да', {leftIcon: icon('<')}],
  ['Да>', {leftIcon: icon('<'), rightIcon: icon('>')}],
  ['Да*', {icon: icon('*'), rightIcon: icon('>')}],
  ['Да*', {icon: icon('*'), iconPosition: 'right'}],
])('one icon at most is drawn: %s', (expected, props) => {
  expect(draw({...props, children: 'Да'}).textContent).toBe(expected)
})

test.each<[number, ButtonProps, string, string]>([
  [412, {children: 'Да'}, '', '60px'],
  [320, {children: 'Да'}, '', '40px'],
  [320, {children: 'Да', disableAdaptive: true}, '', '60px'],
  [412, {icon: icon('*'), size: 's'}, '40px', '40px'],
  [412, {children: icon('*'), iconOnly: true}, '60px', '60px'],
])('its size follows the screen and the content, case %#', (screenWidth, props, width, height) => {
  setScreenSize(screenWidth, 915)
  const style = getComputedStyle(draw(props))
  // A wide button sets only `minHeight` and no width, while a square one sets both `width` and
  // `height`.
  expect([style.width, style.height || style.minHeight]).toEqual([width, height])
})

test('a label of several pieces is one text in the colour of the variant', () => {
  draw({children: ['Оплатить ', 120, ' ₽']})
  expect(getComputedStyle(screen.getByText('Оплатить 120 ₽')).color).toBe('rgb(255, 255, 255)')
})

test('a press fades the tint in, and its release fades it out', () => {
  const button = draw({children: 'Да'})
  // 300 ms in all outlast the fade of 100 ms. The layer is looked up only afterwards, because
  // `PressTint` mounts it with the first press.
  const tintAfterFade = () => {
    act(() => jest.advanceTimersByTime(100))
    act(() => jest.advanceTimersByTime(200))
    return screen.getByTestId('uiButtonBackdrop').style.opacity
  }

  fireEvent.mouseDown(button)
  expect(tintAfterFade()).toBe('1')
  fireEvent.mouseUp(button)
  expect(tintAfterFade()).toBe('0')
})

test.each([
  [false, ['in', 'press', 'out']],
  [true, []],
])('on the gesture engine, loading: %s, a tap is heard as %j', async (loading, expected) => {
  const heard: string[] = []
  const hear = (event: string) => () => heard.push(event)
  renderInKit(
    <GestureTypeProvider value="gesture">
      <Button loading={loading} onPressIn={hear('in')} onPress={hear('press')} onPressOut={hear('out')} />
    </GestureTypeProvider>,
  )
  fireGestureHandler(getByGestureTestId('uiButtonPan'))
  // The async form also lets promise callbacks run between the timers.
  await act(() => jest.advanceTimersByTimeAsync(50))
  expect(heard).toEqual(expected)
})
