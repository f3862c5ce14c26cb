/** What the page tells the app. Without a token the specialist has closed the question, or it could not be asked. */
export type CaptchaMessage = {type: 'asked'} | {type: 'verified'; token: string} | {type: 'closed'}

/** The site key comes from a server, so it may not end the script that it stands in. */
const quoted = (text: string) => JSON.stringify(text).replaceAll('<', '\\u003c')

/**
 * A tap beside the question gives it up. An attribute's code finds the document's own `close` before this one, so
 * `onerror` does without it.
 */
export function captchaPage(siteKey: string) {
  return `<!doctype html>
<meta name="viewport" content="width=device-width, initial-scale=1">
<div id="captcha"></div>
<script>
  const tell = message => window.ReactNativeWebView.postMessage(JSON.stringify(message))
  const close = () => tell({type: 'closed'})
  function ask() {
    grecaptcha.render('captcha', {
      sitekey: ${quoted(siteKey)},
      size: 'invisible',
      callback: token => tell({type: 'verified', token}),
      'error-callback': close,
    })
    grecaptcha.execute()
    tell({type: 'asked'})
  }
  document.addEventListener('click', close)
</script>
<script src="https://www.google.com/recaptcha/api.js?render=explicit&onload=ask" onerror="tell({type: 'closed'})"></script>`
}
