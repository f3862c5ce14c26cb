import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

export const accountRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ProfileSuspendAndDeleteFlow}
      component={NotReadyScreen}
      options={barFromParams()}
    />
    <Stack.Screen
      name={NAVIGATION.PhoneEditor}
      component={NotReadyScreen}
      options={bar({title: 'Смена телефона'})}
    />
  </>
)
