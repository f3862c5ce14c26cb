import {useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {WebView as ToolkitWebView} from 'react-native-webview'
import {appState} from '../appState'
import {followLink} from '../links/followLink'
import type {WebView as Contract} from './contract'
import {isPageAddress, isWebAddress} from './isWebAddress'

const ANY_ADDRESS = ['*']

/**
 * A page that couldn't be loaded can be asked for again, and comes back by itself when the system has ended its process
 * behind another app, such as the bank's.
 */
export const WebView: Contract = props => {
  const {ref, source, loadingIndicator, Failure, onNavigationStateChange, onLink, onError} = props
  const page = useRef<ToolkitWebView>(null)
  const address = useRef(source.uri)
  const [left, setLeft] = useState({times: 0, source: '', address: ''})
  // A page that had led nowhere yet is asked for as at first, with its body.
  const isGoingOn = left.source === source.uri && left.address !== source.uri
  const {uri, body} = isGoingOn ? {uri: left.address} : source

  /** In another view: this one would go back to the last page that it has shown, such as a card's empty form. */
  const loadAgain = () =>
    setLeft(({times}) => ({times: times + 1, source: source.uri, address: address.current}))

  const showFailure = (reload: () => void) => (
    <View style={[StyleSheet.absoluteFill, styles.failure]}>
      <Failure reload={reload} />
    </View>
  )

  useImperativeHandle(
    ref,
    () => ({goBack: () => page.current?.goBack(), goForward: () => page.current?.goForward()}),
    [],
  )
  // An iPhone's view takes whatever has no host for a file, and ends the app when it is none.
  if (!isPageAddress(uri)) return showFailure(() => followLink(uri, onLink))
  return (
    <ToolkitWebView
      key={left.times}
      ref={page}
      source={{uri, method: body === undefined ? 'GET' : 'POST', body}}
      allowsBackForwardNavigationGestures
      thirdPartyCookiesEnabled
      startInLoadingState={loadingIndicator !== undefined}
      renderLoading={loadingIndicator && (() => loadingIndicator)}
      renderError={() => showFailure(loadAgain)}
      originWhitelist={ANY_ADDRESS}
      // What the app may know of the position, Android would tell any page.
      geolocationEnabled={false}
      onShouldStartLoadWithRequest={({url}) => {
        if (isWebAddress(url)) return true
        followLink(url, onLink)
        return false
      }}
      downloadingMessage="Загружаем файл"
      lackPermissionToDownloadMessage="Чтобы скачать файл, разрешите доступ к памяти телефона"
      // Some pages talk to the app that shows them, and fail when there is nobody to talk to.
      onMessage={() => undefined}
      onNavigationStateChange={state => {
        // While the script is busy, Android tries to load a link of the bank's app as a page, and fails.
        if (isPageAddress(state.url)) address.current = state.url
        onNavigationStateChange?.(state)
      }}
      onError={({nativeEvent}) => onError?.(nativeEvent)}
      // An iPhone's view lives on when its process has ended, Android's doesn't.
      onContentProcessDidTerminate={() => appState.onceInFront(() => page.current?.reload())}
      onRenderProcessGone={() => appState.onceInFront(loadAgain)}
    />
  )
}

const styles = StyleSheet.create({failure: {backgroundColor: 'white'}})
