// No screen reaches this: the balance is topped up through `topUp/`.
import {AppsflyerController} from '@vandro/analytics/attribution/AppsflyerController'
import {getAdvertisingId} from '@vandro/analytics/attribution/tracking'
import {useMount} from '@vandro/hooks'
import {chooseErrorLogLevel, DomainEnum, LogTags} from '@vandro/ke-logger'
import {AuthTokenService} from '@vandro/network/session/AuthTokenService'
import {rkeNavigation, useRkeRoute} from '@vandro/rke-navigation'
import {sleep} from '@vandro/utils'
import {useAtomValue} from 'jotai'
import {useEffect, useRef, useState} from 'react'
import {isAllowedZelkoWebViewUrl} from '~/entities/deep-links'
import {getAuthorizedUrl} from '~/modules/web-view'
import {alert} from '~/platform/alert'
import {WebView} from '~/platform/webView'
import {LoadFailure} from '~/shared/errors'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {currentPaymentVariantAtom} from './paymentVariants'

/**
 * Milliseconds between two asks for a token that is not there yet.
 */
const TOKEN_ASK_INTERVAL = 3000

const logFailure = (error: unknown, message: string) =>
  chooseErrorLogLevel({error, tags: [DomainEnum.KE_BALANCE]}, `${LogTags.Payments} ${message}`)

/** The payment page of the variant that was chosen before. It ends when the page reaches one of its results. */
export function BalanceWebViewScreen() {
  const {key} = useRkeRoute()
  const variant = useAtomValue(currentPaymentVariantAtom)
  const credentials = useCredentials()
  // A ref and not state, because the next navigation event has to see the change at once, without
  // waiting for a render.
  const hasEnded = useRef(false)
  useMount(() => rkeNavigation.setParamsByKey(key, {title: variant?.name}))

  // Without a chosen variant or its address nothing is drawn. Both returns stand below the hooks,
  // whose order must not change between renders.
  if (!variant?.actionUri) return null
  if (!credentials) return <CustomActivityIndicator />
  const {actionUri, success, fails, unknown} = variant

  function endAtResult({url}: {url: string}) {
    // The address has to equal a result's `uri` exactly; the same address with a query added is
    // not a match. If two results share one, the first in this order wins.
    const result = [success, fails, unknown].find(candidate => candidate?.uri === url)
    if (!result || hasEnded.current) return
    // Set before the alert, since a page can report the same address several times while it loads,
    // and each would show the message and leave the screen again.
    hasEnded.current = true
    alert.show({title: '', message: result.text})
    rkeNavigation.popToTop()
  }

  const {token, attributionId, advertisingId} = credentials
  // The session goes to the marketplace's own pages only.
  const uri = isAllowedZelkoWebViewUrl(actionUri)
    ? getAuthorizedUrl(actionUri, token, undefined, attributionId, advertisingId)
    : actionUri
  return (
    <WebView
      source={{uri}}
      Failure={LoadFailure}
      onNavigationStateChange={endAtResult}
      onError={({code, description, domain, loading, title}) =>
        logFailure({code, description, domain, loading, title}, 'BalanceWebViewScreen error.')
      }
    />
  )
}

/**
 * Gives undefined until a token is there, which keeps the indicator on screen.
 */
function useCredentials() {
  const [credentials, setCredentials] = useState<Awaited<ReturnType<typeof gatherCredentials>>>()
  useEffect(() => {
    let isMounted = true
    // Passes a function and not the value, so the loop reads the current state of `isMounted` at
    // each turn.
    gatherCredentials(() => isMounted).then(setCredentials, error =>
      logFailure(error, 'Error while fetching token in balance.'),
    )
    return () => {
      isMounted = false
    }
  }, [])
  return credentials
}

/**
 * Asks for a token until it gets one or the screen is gone; in the latter case it returns
 * undefined. If the first two asks give nothing and the third succeeds, two pauses, 6 seconds,
 * have passed.
 */
async function gatherCredentials(isWanted: () => boolean) {
  // Started once, beside the asks for the token, so they add no wait of their own if they finish
  // first. If either fails, both are undefined and the page opens without them. The `catch` is
  // attached at once, because a rejection during the wait for the token would otherwise go
  // unhandled.
  const ids = Promise.all([getAdvertisingId(), AppsflyerController.getAppsFlyerId()]).catch(() => [])
  while (isWanted()) {
    const token = await AuthTokenService.getAccessToken()
    if (token) {
      const [advertisingId, attributionId] = await ids
      return {token, advertisingId, attributionId: attributionId ?? undefined}
    }
    await sleep(TOKEN_ASK_INTERVAL)
  }
}
