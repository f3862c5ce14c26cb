/*
 * Asks the captcha in a web page inside a transparent window. `open` shows the window as
 * "loading", the page's "asked" takes the indicator away, and a token or a "closed" hides the
 * window again. The token's lifetime is timed here and runs on after that.
 */
import {useEffect, useImperativeHandle, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {WebView} from 'react-native-webview'
import {Window} from '../window'
import {type CaptchaMessage, captchaPage} from './captchaPage'
import type {Captcha as Contract} from './contract'

/**
 * Two minutes, counted from the moment the token arrives.
 */
const TOKEN_LIFETIME_MS = 120_000

export const Captcha: Contract = props => {
  const {ref, siteKey, baseUrl, loadingIndicator, header, backgroundColor, onVerify, onExpire} = props
  const [state, setState] = useState<'closed' | 'loading' | 'asked'>('closed')
  const expiry = useRef<ReturnType<typeof setTimeout>>(undefined)
  // The timer may fire many renders after it was set, so it reads the newest `onExpire` from here.
  const latestOnExpire = useRef(onExpire)
  latestOnExpire.current = onExpire

  // Only a closed captcha starts to load; a second `open` must not bring the indicator back over a
  // question already asked.
  useImperativeHandle(ref, () => ({open: () => setState(now => (now === 'closed' ? 'loading' : now))}), [])
  useEffect(() => () => clearTimeout(expiry.current), [])

  function onMessage(message: CaptchaMessage) {
    if (message.type === 'asked') return setState('asked')
    setState('closed')
    if (message.type === 'closed') return
    // A newer token replaces the last one, whose timer would otherwise announce an end while the
    // new one is still fresh.
    clearTimeout(expiry.current)
    expiry.current = setTimeout(() => latestOnExpire.current(), TOKEN_LIFETIME_MS)
    onVerify(message.token)
  }

  return (
    <Window transparent visible={state !== 'closed'} onRequestClose={() => setState('closed')}>
      <View style={[styles.screen, {backgroundColor}]}>
        {header}
        <WebView
          style={styles.page}
          originWhitelist={['https://*']}
          geolocationEnabled={false}
          source={{html: captchaPage(siteKey), baseUrl}}
          onMessage={({nativeEvent}) => onMessage(JSON.parse(nativeEvent.data))}
        />
        {state === 'loading' && (
          <View style={[StyleSheet.absoluteFill, styles.loading]}>{loadingIndicator}</View>
        )}
      </View>
    </Window>
  )
}

const styles = StyleSheet.create({
  screen: {flex: 1},
  page: {backgroundColor: 'transparent'},
  loading: {alignItems: 'center', justifyContent: 'center', pointerEvents: 'none'},
})
