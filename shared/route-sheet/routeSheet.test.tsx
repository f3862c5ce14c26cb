/*
 * Drives two sheet portals through a real stack navigator under fake timers, then renders a titled
 * body by itself. The first test closes the lower sheet and opens the upper one before the closing
 * has run its course, so both routes are in the stack when the lower one is taken away. The second
 * checks what the body draws for a null title.
 */
import {PortalProvider} from '@gorhom/portal'
import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createStackNavigator} from '@react-navigation/stack'
import {act, fireEvent, screen} from '@testing-library/react'
import {
  createPortalHost,
  NAVIGATION,
  openPortal,
  PortalsProvider,
  rkeNavigation,
} from '@vandro/rke-navigation'
import {Text} from 'react-native'
import {MicroBottomSheet} from '../ui/uikit/components/MicroBottomSheet/MicroBottomSheet'
import {layOut} from '../ui/uikit/testing/layOut'
import {renderInKit} from '../ui/uikit/testing/renderInKit'
import {createSheetPortal} from './createSheetPortal'
import {TitledSheetBody} from './TitledSheetBody'

declare module '@vandro/rke-navigation/routeParams' {
  interface PortalPayloads {
    lowerSheet: {onGone: () => void}
    upperSheet: {text: string}
  }
}

const Upper = createSheetPortal('upperSheet', ({text}) => <Text>{text}</Text>)
/**
 * The options are a function here because `onClosed` comes from the portal's own properties.
 * RouteSheet wraps it, so `onGone` runs after the route has been asked to close.
 */
const Lower = createSheetPortal(
  'lowerSheet',
  ({close}) => <Text onPress={close}>Готово</Text>,
  ({onGone}) => ({onClosed: onGone}),
)

const Stack = createStackNavigator()
const Host = createPortalHost()
const container = createNavigationContainerRef<ParamListBase>()
/**
 * The async form also lets promises settle between timers, and `act` flushes the renders they
 * cause.
 */
const pass = () => act(() => jest.advanceTimersByTimeAsync(1000))

test('a sheet that closes takes away its own route, not the one that was opened over it meanwhile', async () => {
  jest.useFakeTimers()
  const onGone = jest.fn()
  renderInKit(
    <PortalsProvider>
      <PortalProvider>
        <Lower onGone={onGone} />
        <Upper text="Выше" />
        <NavigationContainer ref={container} onReady={() => rkeNavigation.setTopLevelNavigator(container)}>
          <Stack.Navigator screenOptions={{headerShown: false, presentation: 'transparentModal'}}>
            <Stack.Screen name={NAVIGATION.Splash}>{() => null}</Stack.Screen>
            <Stack.Screen name={NAVIGATION.PortalHost} component={Host} />
          </Stack.Navigator>
        </NavigationContainer>
      </PortalProvider>
    </PortalsProvider>,
  )
  openPortal('lowerSheet')
  await pass()
  // jsdom computes no layout, so the header's size is handed in before the sheet is used.
  layOut(screen.getByTestId('modal_header'), {width: 400, height: 300})
  await pass()

  fireEvent.click(screen.getByText('Готово'))
  // No time passes between the click and this call. Closing whichever route is on top would
  // therefore remove the upper sheet.
  openPortal('upperSheet')
  await pass()
  await pass()

  // Splash was opened without params, hence the undefined in first place.
  expect(container.getRootState()?.routes.map(({params}) => params)).toEqual([
    undefined,
    {name: 'upperSheet'},
  ])
  expect(screen.getByText('Выше')).toBeTruthy()
  expect(onGone).toHaveBeenCalledTimes(1)
})

test('a sheet for which the server has no title begins with its content', () => {
  renderInKit(
    <MicroBottomSheet type="contentHeight">
      <TitledSheetBody title={null}>
        <Text>Готово</Text>
      </TitledSheetBody>
    </MicroBottomSheet>,
  )
  expect(screen.getByText('Готово').previousElementSibling).toBeNull()
})
