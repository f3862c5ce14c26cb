import {createBottomTabNavigator} from '@react-navigation/bottom-tabs'
import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, screen} from '@testing-library/react'
import {Text} from 'react-native'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {TabBar} from './TabBar'

const Tab = createBottomTabNavigator()
const options = (name: string) => ({tabBarAccessibilityLabel: name, headerShown: false})

test('a press that the busy phone takes for a long one changes the tab too', () => {
  jest.useFakeTimers()
  renderInKit(
    <NavigationContainer>
      <Tab.Navigator tabBar={props => <TabBar {...props} />}>
        <Tab.Screen name="orders" options={options('Заказы')}>
          {() => <Text>Список</Text>}
        </Tab.Screen>
        <Tab.Screen name="chats" options={options('Чаты')}>
          {() => <Text>Переписка</Text>}
        </Tab.Screen>
      </Tab.Navigator>
    </NavigationContainer>,
  )
  const tab = screen.getByLabelText('Чаты')
  fireEvent.mouseDown(tab, {buttons: 1})
  act(() => jest.advanceTimersByTime(1000))
  fireEvent.mouseUp(tab)
  fireEvent.click(tab)
  act(() => jest.runOnlyPendingTimers())

  expect(screen.queryByText('Переписка')).not.toBeNull()
})
