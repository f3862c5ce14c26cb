import {useCountdownTimer} from '@vandro/hooks'
import {MILLISECONDS_IN_SECOND} from '@vandro/utils'

/** Each step record tells the wait from its own moment, so one with the same delay restarts the count too. */
export const useResendDelay = (step: {resendDelay?: number | null}) =>
  useCountdownTimer(Math.floor((step.resendDelay ?? 0) / MILLISECONDS_IN_SECOND), step)
