import type {AuthStrategyType} from '@vandro/network/schema.generated'
import type {Outcome, StepName} from './login'
import {REFUSALS} from './refusals'

interface Road {
  /** The strategies offered for the number, each with its first step. */
  strategies: Partial<Record<AuthStrategyType, StepName>>
  asksCaptcha?: boolean
  refusal?: Outcome
}

const PLAIN: Road = {strategies: {phone: 'pin'}}

const viaOperator = (step: StepName): Road => ({strategies: {phone: step, mtsMobileId: step}})

/** By the last two digits of the phone number. All other numbers take the plain road. */
const ROADS: Record<string, Road> = {
  '02': {...PLAIN, asksCaptcha: true},
  '03': viaOperator('mobileId'),
  '04': {strategies: {phone: 'pin', mtsId: 'mtsLogin'}},
  '05': {...PLAIN, refusal: REFUSALS.checkFailed},
  '06': {...PLAIN, refusal: REFUSALS.phoneRefused},
  '10': viaOperator('mobileIdPin'),
  '11': viaOperator('mobileIdNotification'),
  // Somebody else is signed in at the operator and has to leave first.
  '12': {strategies: {phone: 'pin', mtsId: 'mtsLogout'}},
}

export const roadOf = (phone: string) => ROADS[phone.slice(-2)] ?? PLAIN
