import {useEffect, useImperativeHandle, useRef} from 'react'
import type {Phone} from '../phone/contract'
import {answerAsTold, tellAnswer} from '../recorder'
import type {Captcha as Contract} from './contract'

/** Those that were opened and have no token yet. */
const waiting = new Set<{verify(token: string): void}>()

/** Has no doubts and gives a token at once. Told to fail, it waits for the hand. */
export const Captcha: Contract = ({ref, siteKey, baseUrl, onVerify}) => {
  const captcha = useRef({verify: onVerify}).current
  captcha.verify = onVerify

  useImperativeHandle(ref, () => ({
    open() {
      waiting.add(captcha)
      const token = answerAsTold('captcha', 'open', [{siteKey, baseUrl}], 'browser-captcha-token')
      token.then(verifyWaiting, () => undefined)
    },
  }))
  useEffect(() => () => void waiting.delete(captcha), [captcha])

  return null
}

function verifyWaiting(token: string) {
  const opened = [...waiting]
  waiting.clear()
  for (const captcha of opened) captcha.verify(token)
}

export const captchaHand: Pick<Phone, 'captcha'> = {
  captcha(token) {
    if (waiting.size === 0) tellAnswer('captcha', 'open', token)
    verifyWaiting(token)
  },
}
