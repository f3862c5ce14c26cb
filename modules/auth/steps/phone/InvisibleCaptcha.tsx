/*
 * Mounts a captcha once the gateway demands one and opens it without a press from the specialist.
 * The token goes to submitCaptcha, and an expired token or a new set of errors opens the captcha
 * again. All of this is driven by the widget's strategy state, so the component takes no props.
 */
import {getOrigins} from '@vandro/network/config/buildSettings'
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {useStrategyInfo} from '~/libs/auth-widget'
import {Captcha} from '~/platform/captcha'
import type {CaptchaHandle} from '~/platform/captcha/contract'
import {useTheme} from '~/shared/ui/uikit'
import {AnimatedDots} from '~/shared/ui/uikit-rke/loaders/AnimatedDots'
import {getTopInset} from '~/shared/ui/uikit-rke/styles/cutout'

/** Runs when the gateway asks for it. The widget sends its token with every later request. */
export function InvisibleCaptcha() {
  const {colors} = useTheme()
  const {state, errors, submitCaptcha} = useStrategyInfo()
  const {captchaInfo} = state
  const captcha = useRef<CaptchaHandle>(null)

  useEffect(() => {
    // React attaches refs before it runs effects, so a captcha mounted by this very render can
    // already be opened here.
    if (captchaInfo?.shouldShown) captcha.current?.open()
  }, [captchaInfo])

  // A refused request has used the token up.
  useEffect(() => {
    // Errors may also come while no captcha is mounted. The ref is null then, and nothing happens.
    if (errors.length > 0) captcha.current?.open()
  }, [errors])

  if (!captchaInfo?.shouldShown) return null
  return (
    <Captcha
      ref={captcha}
      siteKey={captchaInfo.hiddenSiteKey ?? ''}
      baseUrl={getOrigins().site}
      loadingIndicator={<AnimatedDots size="large" dotStyle={{backgroundColor: colors.g100}} />}
      header={<View style={{height: getTopInset()}} />}
      backgroundColor="rgba(0,0,0,0.20)"
      onVerify={submitCaptcha}
      onExpire={() => captcha.current?.open()}
    />
  )
}
