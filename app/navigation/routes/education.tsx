import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar, barFromParams} from './options'

export const educationRoutes = (
  <>
    <Stack.Screen
      name={NAVIGATION.ProfileOio}
      component={NotReadyScreen}
      options={bar({title: 'Образование и опыт'})}
    />
    <Stack.Screen
      name={NAVIGATION.ProfileOioRecordsList}
      component={NotReadyScreen}
      options={barFromParams()}
    />
    <Stack.Screen name={NAVIGATION.OioDetails} component={NotReadyScreen} options={barFromParams()} />
  </>
)
