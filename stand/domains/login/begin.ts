/*
 * Decides the first outcome of a login, both when it starts and when its strategy is restarted. It
 * changes nothing itself: the caller shows the step or the refusal it returns.
 */
import type {Anyone} from '../../contract'
import type {Login, Outcome} from './login'
import {REFUSALS} from './refusals'
import {roadOf} from './roads'

/** So many digits has the shortest number, with the code of its country. */
const SHORTEST_PHONE = 10

export function begin({type, phone, passwordFits}: Login, headers: Anyone['headers']): Outcome {
  // Settled before the phone checks, so a password login meets neither the captcha nor the
  // refusals of its number.
  if (type === 'password') return passwordFits ? {kind: 'identified'} : REFUSALS.wrongPassword
  if (phone.length < SHORTEST_PHONE) return REFUSALS.wrongPhone

  // A refusal beats the captcha, and the captcha beats a missing strategy. A number ending in 04
  // has no mtsMobileId step, so that type ends in strategyUnavailable.
  const {refusal, asksCaptcha, strategies} = roadOf(phone)
  if (refusal) return refusal
  if (asksCaptcha && !headers['g-recaptcha-response']) return REFUSALS.captchaNeeded
  const step = strategies[type]
  return step ? {kind: 'step', step} : REFUSALS.strategyUnavailable
}
