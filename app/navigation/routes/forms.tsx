import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreenWithBack} from '../placeholders/NotReadyScreenWithBack'
import {Stack} from '../Stack'
import {NO_HEADER} from './options'

export const formsRoutes = (
  <Stack.Screen
    name={NAVIGATION.KeForms}
    component={NotReadyScreenWithBack}
    options={{...NO_HEADER, gestureEnabled: false}}
  />
)
