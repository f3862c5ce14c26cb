import type {
  AuthStrategyAnswerError,
  AuthStrategyAskForSupport,
  AuthStrategyImplementerInfoInput,
  AuthStrategyType,
} from '@vandro/network/schema.generated'

/** A person on the way from a phone number to a session. */
export interface Login {
  type: AuthStrategyType
  /** Digits only, as in an account. */
  phone: string
  /** An account has this number and the password that came with it. */
  passwordFits: boolean
  /** The steps shown so far, the current one last. */
  steps: StepName[]
  /** What the person told the mobile operator at the current step. */
  decision?: Decision
  /** The stand's address as the app calls it. */
  site: string
  strategyDescriptor: string
  stepDescriptor: string
}

export type Decision = 'confirm' | 'refuse'

export type StepName =
  'pin' | 'registration' | 'mobileId' | 'mobileIdPin' | 'mobileIdNotification' | 'mtsLogin' | 'mtsLogout'

/** What the app reports to analytics: the end of an event's type name. */
export type LoginEvent = 'MobileIdVerified' | 'MtsIdVerified' | 'Register'

/** Where an answer of the person leads. */
export type Outcome =
  | {kind: 'retry'; errors: AuthStrategyAnswerError[]}
  | {kind: 'failed'; error: AuthStrategyAnswerError; askForSupport?: AuthStrategyAskForSupport}
  | {kind: 'step'; step: StepName}
  | {kind: 'identified'; event?: LoginEvent}
  | {kind: 'registered'; person: AuthStrategyImplementerInfoInput}
