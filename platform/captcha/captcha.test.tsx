/*
 * Tests the browser's captcha, which draws nothing and gets its token from the recorder or from
 * the hand, and also the page that phones show in a web view.
 */
import {act, render} from '@testing-library/react'
import {createRef} from 'react'
import {tellAnswer} from '../recorder'
import {captchaPage} from './captchaPage'
import type {CaptchaHandle} from './contract'
import {Captcha, captchaHand} from './index.web'

const settings = {siteKey: 'key', baseUrl: 'https://zelko.example', loadingIndicator: null, header: null}

async function open() {
  const ref = createRef<CaptchaHandle>()
  const onVerify = jest.fn()
  render(<Captcha {...settings} ref={ref} backgroundColor="" onVerify={onVerify} onExpire={jest.fn()} />)
  // The async `act` lets the recorder's promise settle, so a token given at once has arrived
  // before the checks.
  await act(async () => ref.current?.open())
  return onVerify
}

test('a captcha without doubts gives its token at once', async () => {
  const onVerify = await open()
  expect(onVerify.mock.calls).toEqual([['browser-captcha-token']])
})

test('a captcha with doubts waits for the specialist', async () => {
  // The error makes `open` fail, which leaves the captcha waiting until the hand brings a token.
  tellAnswer('captcha', 'open', new Error('in doubt'))
  const onVerify = await open()
  expect(onVerify).not.toHaveBeenCalled()
  captchaHand.captcha('solved')
  expect(onVerify.mock.calls).toEqual([['solved']])
})

test('a site key from the server cannot end the script of the page that it stands in', () => {
  const page = captchaPage('</script><script>steal()</script>')
  // Two are the page's own, the inline one and the loader. An unescaped key would end the first
  // early and add a third.
  expect(new DOMParser().parseFromString(page, 'text/html').scripts).toHaveLength(2)
})

test('a captcha that cannot be loaded closes', () => {
  const frame = document.body.appendChild(document.createElement('iframe'))
  const postMessage = jest.fn()
  // The page's `tell` posts through this object, so it must be in the frame's window before the
  // error comes.
  Object.assign(frame.contentWindow ?? {}, {ReactNativeWebView: {postMessage}})
  frame.contentDocument?.write(captchaPage('key'))
  // The second script is the loader, whose `onerror` has to report the end.
  frame.contentDocument?.scripts[1]?.dispatchEvent(new Event('error'))
  expect(postMessage.mock.calls).toEqual([['{"type":"closed"}']])
})
