import {NAVIGATION} from '@vandro/rke-navigation'
import {NotReadyScreen} from '../placeholders/NotReadyScreen'
import {Stack} from '../Stack'
import {barFromParams} from './options'

export const webViewRoutes = (
  <Stack.Screen name={NAVIGATION.WebView} component={NotReadyScreen} options={barFromParams()} />
)
