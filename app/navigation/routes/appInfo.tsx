import {APP_INFO_TITLE} from '@vandro/ke-common/constants/appConstants'
import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {bar} from './options'

const AppInfoScreen = lazyScreen(async () => (await import('~/modules/app-info')).AppInfoScreen)

export const appInfoRoutes = (
  <Stack.Screen name={NAVIGATION.AppInfo} component={AppInfoScreen} options={bar({title: APP_INFO_TITLE})} />
)
