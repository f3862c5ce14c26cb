import {usePersistCallback} from '@vandro/hooks'
import {type NAVIGATION, useCloseOwnRoute, useRkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {useEffect, useRef} from 'react'
import {links} from '~/platform/links'
import {Page} from './Page'

/** A web page inside the app, signed in unless the route says otherwise. */
export function WebViewScreen() {
  const {uri, needAuth = true, postData, onUnmount} = useRkeRoute<typeof NAVIGATION.WebView>().params
  const noteReturn = useCloseAfterReturn(!!onUnmount)

  // A link may bring another page to the open screen, and with that the earlier one has ended too.
  useEffect(() => onUnmount, [onUnmount])

  if (!uri) return null
  // By its key, another page starts with its own token and history.
  return <Page key={uri} uri={uri} needAuth={needAuth} postData={postData} onAppLink={noteReturn} />
}

/**
 * A bank's page ends with a link back into the app, its own or that of the bank's app. If it stayed open beneath the
 * screen that the link leads to, nobody would look whether it was paid.
 */
function useCloseAfterReturn(isBankPage: boolean) {
  const navigation = useRkeNavigation()
  const close = useCloseOwnRoute()
  const hasReturned = useRef(false)
  const noteReturn = usePersistCallback(() => {
    hasReturned.current = isBankPage
  })

  useEffect(() => links.subscribe(noteReturn), [noteReturn])
  // A link may bring an ordinary page to the open screen meanwhile.
  const leave = usePersistCallback(() => {
    if (isBankPage && hasReturned.current) close()
  })
  useEffect(() => navigation.addListener('blur', leave), [navigation, leave])
  return noteReturn
}
