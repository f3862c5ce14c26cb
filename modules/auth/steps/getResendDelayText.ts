/*
 * Labels a resend button and adds the time left, until zero seconds or fewer leave the bare label.
 */
import {getMinutesAndSecondsFromSeconds} from '@vandro/utils'

export function getResendDelayText(secondsLeft: number, withSmsLabel = false) {
  const label = withSmsLabel ? 'Отправить СМС' : 'Отправить код ещё раз'
  return secondsLeft > 0 ? `${label} • ${getMinutesAndSecondsFromSeconds(secondsLeft)}` : label
}
