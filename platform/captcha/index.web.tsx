import {useImperativeHandle, useRef} from 'react'
import type {Phone} from '../phone/contract'
import {answerAsTold, tellAnswer} from '../recorder'
import type {Captcha as Contract} from './contract'

type Verify = (token: string) => void

/** Those that were opened and have no token yet. */
const open = new Set<Verify>()

/** Has no doubts and gives a token at once. Told to fail, it waits for the hand. */
export const Captcha: Contract = ({ref, siteKey, baseUrl, onVerify}) => {
  const latestOnVerify = useRef(onVerify)
  latestOnVerify.current = onVerify

  useImperativeHandle(ref, () => {
    const verify: Verify = token => {
      if (open.delete(verify)) latestOnVerify.current(token)
    }
    return {
      open() {
        open.add(verify)
        answerAsTold('captcha', 'open', [{siteKey, baseUrl}], 'browser-captcha-token').then(
          verify,
          () => undefined,
        )
      },
    }
  }, [siteKey, baseUrl])

  return null
}

export const captchaHand: Pick<Phone, 'captcha'> = {
  captcha(token) {
    if (open.size === 0) tellAnswer('captcha', 'open', token)
    for (const verify of [...open]) verify(token)
  },
}
