import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native'
import {NAVIGATION} from '@vandro/rke-navigation'
import {renderInKit} from '~/shared/ui/uikit/testing/renderInKit'
import {AuthorizedNavigator} from './AuthorizedNavigator'

jest.mock('./tabs/TabsNavigator', () => ({TabsNavigator: () => null}))

test('every name that the route table gives to the signed-in stack has a screen in it', () => {
  const names = Object.values(NAVIGATION)
  const expected = names.slice(names.indexOf(NAVIGATION.TabNavigator), names.indexOf(NAVIGATION.OrdersList))
  const container = createNavigationContainerRef()
  renderInKit(
    <NavigationContainer ref={container}>
      <AuthorizedNavigator />
    </NavigationContainer>,
  )

  expect(container.getRootState()?.routeNames.slice().sort()).toEqual(
    [...expected, NAVIGATION.PortalHost].sort(),
  )
})
