import {noop} from '@vandro/utils'
import {useEffect, useRef} from 'react'
import {useUiElements} from '../context/contexts'
import {useStrategyInfo} from '../context/StrategyInfoProvider'
import type {CaptchaHandle} from '../elements'
import {NO_CAPTCHA_INFO} from '../engine/AuxiliaryQueries'

/** Asks whether a captcha is due, at first and after each answer with errors, and shows the host's if it is. */
export function AuthCaptchaContainer({phoneNumber}: {phoneNumber?: string}) {
  const {AuthCaptcha} = useUiElements()
  const {state, errors, eventNotifier, requestCaptcha, submitCaptcha, submitYandexCaptcha} = useStrategyInfo()
  const handle = useRef<CaptchaHandle>(null)
  const latestPhone = useRef(phoneNumber)
  latestPhone.current = phoneNumber

  const hasElement = AuthCaptcha !== undefined
  useEffect(() => {
    // A host without the element may draw its own captcha from `captchaInfo`, and asks for the first one by itself.
    if (!hasElement && errors.length === 0) return
    // This error is the answer to the question below: asking again at once would never end.
    if (errors.some(({message}) => message === NO_CAPTCHA_INFO)) return
    handle.current?.reset()
    // If a captcha was due, the gateway refuses the next request, and its error brings the question again.
    requestCaptcha(latestPhone.current).catch(noop)
  }, [errors, requestCaptcha, hasElement])

  const {shouldShown, siteKey = '', captchaType = ''} = state.captchaInfo ?? {}
  const isShown = Boolean(hasElement && shouldShown && siteKey && captchaType)
  useEffect(() => {
    if (isShown) eventNotifier.notify('captchaShown', {captcha_type: captchaType.toLowerCase()})
  }, [isShown, captchaType, eventNotifier])

  async function onSuccess(answer: string) {
    await eventNotifier.notify('captchaSent', {captcha_type: captchaType.toLowerCase()})
    await (captchaType === 'GOOGLE' ? submitCaptcha(answer) : submitYandexCaptcha(answer))
  }

  if (!AuthCaptcha || !isShown) return null
  return <AuthCaptcha ref={handle} siteKey={siteKey} captchaType={captchaType} onSuccess={onSuccess} />
}
