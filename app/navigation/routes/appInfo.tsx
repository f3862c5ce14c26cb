import {APP_INFO_TITLE} from '@vandro/ke-common/appConstants'
import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {bar} from './options'

export const appInfoRoutes = (
  <Stack.Screen name={NAVIGATION.AppInfo} component={NotReadyScreen} options={bar({title: APP_INFO_TITLE})} />
)
