import {digitsOnly, noop} from '@vandro/utils'
import {useEffect, useEffectEvent, useState} from 'react'
import {type StrategyType, useStrategyInfo} from '~/libs/auth-widget'

/**
 * The ways in that the gateway offers for a complete number; undefined while there is none or no answer for it.
 * Asks beside whether a captcha is due.
 */
export function useOfferedStrategies(completeNumber: string | undefined, onAnswer: () => void) {
  const {requestCaptcha, requestAvailableAuthStrategiesByPhone} = useStrategyInfo()
  const [offered, setOffered] = useState<StrategyType[]>()

  const ask = useEffectEvent(() => {
    // The gateway refuses a start that needed the captcha, and says so.
    requestCaptcha(completeNumber).catch(noop)
    return requestAvailableAuthStrategiesByPhone(completeNumber)
  })
  const take = useEffectEvent((strategies: StrategyType[]) => {
    setOffered(strategies)
    onAnswer()
  })

  // By the digits: a paste puts one complete number in the place of another.
  const digits = digitsOnly(completeNumber ?? '')
  useEffect(() => {
    if (!digits) return
    let isCurrent = true
    void ask().then(strategies => isCurrent && take(strategies))
    return () => {
      isCurrent = false
      setOffered(undefined)
    }
  }, [digits])

  return offered
}
