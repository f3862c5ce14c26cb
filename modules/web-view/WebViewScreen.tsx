import {type NAVIGATION, useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useEffectEvent} from 'react'
import {Page} from './Page'

/** A web page inside the app, signed in unless the route says otherwise. */
export function WebViewScreen() {
  const {uri, needAuth = true, postData, onUnmount} = useRkeRoute<typeof NAVIGATION.WebView>().params

  const leave = useEffectEvent(() => onUnmount?.())
  useEffect(() => () => leave(), [])

  // A link may bring another address to the open screen: that page starts with its own token and history.
  return uri ? <Page key={uri} uri={uri} needAuth={needAuth} postData={postData} /> : null
}
