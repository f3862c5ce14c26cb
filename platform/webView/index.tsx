import {useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {WebView as ToolkitWebView} from 'react-native-webview'
import {appState} from '../appState'
import {followLink} from '../links/followLink'
import type {WebView as Contract} from './contract'
import {isPageAddress, isWebAddress} from './isWebAddress'

const ANY_ADDRESS = ['*']

/**
 * Behind another app, such as the bank's, the system may end the page's process. An iPhone's view then loads the page
 * again; Android's is of no more use, and another one takes its place.
 */
export const WebView: Contract = props => {
  const {ref, source, loadingIndicator, onNavigationStateChange, onLink, onError} = props
  const page = useRef<ToolkitWebView>(null)
  const address = useRef(source.uri)
  const [ended, setEnded] = useState({times: 0, source: '', address: ''})
  // A page that had led nowhere yet is asked for as at first, with its body.
  const isGoingOn = ended.source === source.uri && ended.address !== source.uri
  const {uri, body} = isGoingOn ? {uri: ended.address} : source
  useImperativeHandle(
    ref,
    () => ({goBack: () => page.current?.goBack(), goForward: () => page.current?.goForward()}),
    [],
  )
  // An iPhone's view takes whatever has no host for a file, and ends the app when it is none.
  if (!isPageAddress(uri)) return showFailure()
  return (
    <ToolkitWebView
      key={ended.times}
      ref={page}
      source={{uri, method: body === undefined ? 'GET' : 'POST', body}}
      allowsBackForwardNavigationGestures
      thirdPartyCookiesEnabled
      startInLoadingState={loadingIndicator !== undefined}
      renderLoading={loadingIndicator && (() => loadingIndicator)}
      renderError={showFailure}
      originWhitelist={ANY_ADDRESS}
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
        address.current = state.url
        onNavigationStateChange?.(state)
      }}
      onError={({nativeEvent}) => onError?.(nativeEvent)}
      onContentProcessDidTerminate={() => appState.onceInFront(() => page.current?.reload())}
      onRenderProcessGone={() =>
        appState.onceInFront(() =>
          setEnded(({times}) => ({times: times + 1, source: source.uri, address: address.current})),
        )
      }
    />
  )
}

const showFailure = () => (
  <View style={[StyleSheet.absoluteFill, styles.failure]}>
    <Text>Не удалось загрузить страницу</Text>
  </View>
)

const styles = StyleSheet.create({
  failure: {alignItems: 'center', justifyContent: 'center', backgroundColor: 'white'},
})
