import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

const KeFormsScreen = lazyScreen(async () => (await import('~/entities/ke-forms')).KeFormsScreen)

export const formsRoutes = (
  <Stack.Screen
    name={NAVIGATION.KeForms}
    component={KeFormsScreen}
    options={{...NO_HEADER, gestureEnabled: false}}
  />
)
