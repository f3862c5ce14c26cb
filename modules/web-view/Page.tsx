import {OWN_LINK_SCHEME} from '@vandro/ke-common/release/appLink'
import {useAppDispatch} from '@vandro/ke-common/store/hooks'
import {useRef, useState} from 'react'
import {handleDeepLink} from '~/entities/deep-links'
import {WebView} from '~/platform/webView'
import type {WebViewHandle} from '~/platform/webView/contract'
import {LoadFailure} from '~/shared/errors'
import {CustomActivityIndicator} from '~/shared/ui/uikit-rke'
import {WebPageFrame} from '~/shared/ui/uikit-rke/layout/WebPageFrame'
import {usePageAddress} from './usePageAddress'
import {WebViewNavigationBlock} from './WebViewNavigationBlock'

interface Props {
  uri: string
  needAuth: boolean
  postData?: string
  /** The page leads back into the app. */
  onAppLink(): void
}

export function Page({uri, needAuth, postData, onAppLink}: Props) {
  const dispatch = useAppDispatch()
  const address = usePageAddress(uri, needAuth)
  const page = useRef<WebViewHandle>(null)
  const [{canGoBack, canGoForward}, setHistory] = useState({canGoBack: false, canGoForward: false})

  function takeAppLink(url: string) {
    const isAppLink = url.startsWith(`${OWN_LINK_SCHEME}://`)
    if (isAppLink) {
      onAppLink()
      void dispatch(handleDeepLink(url))
    }
    return isAppLink
  }

  if (address.status === 'loading') return <CustomActivityIndicator />
  if (address.status === 'failed') return <LoadFailure reload={address.reload} />
  return (
    <WebPageFrame>
      <WebView
        ref={page}
        source={{uri: address.uri, body: postData || undefined}}
        loadingIndicator={<CustomActivityIndicator />}
        Failure={LoadFailure}
        onNavigationStateChange={setHistory}
        onLink={takeAppLink}
      />
      <WebViewNavigationBlock
        canGoBack={canGoBack}
        onGoBackPress={() => page.current?.goBack()}
        canGoForward={canGoForward}
        onGoForwardPress={() => page.current?.goForward()}
      />
    </WebPageFrame>
  )
}
