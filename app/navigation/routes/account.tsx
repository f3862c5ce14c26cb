import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

const SuspendScreen = lazyScreen(async () => (await import('~/modules/account')).SuspendScreen)
const PhoneEditorScreen = lazyScreen(async () => (await import('~/modules/account')).PhoneEditorScreen)

export const accountRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ProfileSuspendAndDeleteFlow}
      component={SuspendScreen}
      options={barFromParams()}
    />
    <Stack.Screen
      name={NAVIGATION.PhoneEditor}
      component={PhoneEditorScreen}
      options={bar({title: 'Смена телефона'})}
    />
  </>
)
