import {useImperativeHandle, useRef} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {WebView as ToolkitWebView} from 'react-native-webview'
import {followLink} from '../links/followLink'
import type {WebView as Contract} from './contract'
import {isWebAddress} from './isWebAddress'

const ANY_ADDRESS = ['*']

export const WebView: Contract = props => {
  const {ref, source, loadingIndicator, onNavigationStateChange, onLink, onError} = props
  const page = useRef<ToolkitWebView>(null)
  useImperativeHandle(
    ref,
    () => ({goBack: () => page.current?.goBack(), goForward: () => page.current?.goForward()}),
    [],
  )
  return (
    <ToolkitWebView
      ref={page}
      source={{uri: source.uri, method: source.body === undefined ? 'GET' : 'POST', body: source.body}}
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
      onNavigationStateChange={onNavigationStateChange}
      onError={({nativeEvent}) => onError?.(nativeEvent)}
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
