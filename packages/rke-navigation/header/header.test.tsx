/*
 * Checks the collapsible header inside a real stack navigator, and the shadow handler as a plain
 * function. The header tests change nothing but route parameters, then look at the drawn page for
 * the back button, the title, the focus and the inline styles.
 */
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, screen} from '@testing-library/react'
import {Animated, TextInput} from 'react-native'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {CollapsibleHeaderOptions, type CollapsibleHeaderParams} from './collapsibleHeader'
import {createShadowToggleOnScroll} from './createShadowToggleOnScroll'

const Stack = createStackNavigator()
const Empty = () => null

/**
 * The screen options are a function of the route, so parameters set here override the title given
 * to the navigator. `setParams` acts on the route in front, which is "first" until `open` is
 * called.
 */
function drawStack() {
  const container = createNavigationContainerRef<ParamListBase>()
  renderInKit(
    <NavigationContainer ref={container}>
      <Stack.Navigator screenOptions={CollapsibleHeaderOptions({title: 'Услуги'})}>
        <Stack.Screen name="first" component={Empty} />
        <Stack.Screen name="second" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  return {
    open: (params: CollapsibleHeaderParams = {}) => act(() => container.navigate('second', params)),
    setParams: (params: CollapsibleHeaderParams) => act(() => container.setParams(params)),
    current: () => container.getCurrentRoute()?.name,
  }
}

/**
 * The query gives null for a missing button, so absence can be asserted; `pressBack` throws
 * instead.
 */
const backButton = () => screen.queryByRole('button', {name: 'Назад'})
const pressBack = () => fireEvent.click(screen.getByRole('button', {name: 'Назад'}))

test('only a screen above the first has a back button, and it leads back', () => {
  const stack = drawStack()
  expect(backButton()).toBeNull()

  stack.open()
  pressBack()
  expect(stack.current()).toBe('first')
})

test('a screen can take over the back button, or do without it', () => {
  const stack = drawStack()
  const onGoBackPress = jest.fn()
  stack.open({onGoBackPress})
  pressBack()
  expect(onGoBackPress).toHaveBeenCalledTimes(1)
  // The screen's own handler replaces going back, so the route stays.
  expect(stack.current()).toBe('second')

  stack.setParams({leftComponent: null})
  expect(backButton()).toBeNull()
})

test('a search field in the header keeps its focus when the parameters change', () => {
  const stack = drawStack()
  stack.setParams({bottomComponent: <TextInput testID="search" />})
  act(() => screen.getByTestId('search').focus())

  // Changed parameters make the header anew. If that gave React a new component type, the field
  // would be mounted again and lose its focus.
  stack.setParams({title: 'Математика'})
  expect(screen.getByRole('heading').textContent).toBe('Математика')
  expect(document.activeElement).toBe(screen.getByTestId('search'))
})

// At offset 0 the shift is minus the height, so 60 gives -60px. A height of 0 is falsy and falls
// back to the bar's standard height, hence -44px.
test.each([
  [60, '-60px'],
  [0, '-44px'],
])('with a height of %d the header collapses by %s and its top row fades', (collapsibleHeight, shift) => {
  const animatedOffset = new Animated.Value(1)
  drawStack().setParams({animatedOffset, collapsibleHeight})

  // One value drives both the shift of the container and the opacity of the top row.
  act(() => animatedOffset.setValue(0))
  expect(screen.getByTestId('navigation_bar').parentElement?.style.transform).toBe(`translateY(${shift})`)
  expect(screen.getByRole('heading').closest<HTMLElement>('[style*=opacity]')?.style.opacity).toBe('0')
})

// The columns are the present shadow, the scroll position and the expected calls. The setter runs
// just on a change: at 1 the content does not yet count as scrolled, which equals false, so
// nothing is called.
test.each([
  [false, 1, []],
  [false, 2, [[true]]],
  [true, 2, []],
  [true, 0, [[false]]],
])('with the shadow %s, a scroll to %d sets %j', (shadowEnabled, y, calls) => {
  const set = jest.fn()
  createShadowToggleOnScroll(shadowEnabled, set)({nativeEvent: {contentOffset: {y}}})
  expect(set.mock.calls).toEqual(calls)
})
