import {NAVIGATION} from '@vandro/rke-navigation'
import {lazyScreen} from '../lazyScreen'
import {Stack} from '../Stack'
import {barFromParams} from './options'

export const WebViewScreen = lazyScreen(async () => (await import('~/modules/web-view')).WebViewScreen)

export const webViewRoutes = (
  <Stack.Screen name={NAVIGATION.WebView} component={WebViewScreen} options={barFromParams()} />
)
