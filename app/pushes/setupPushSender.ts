import {crashReportCallbacks} from '@vandro/analytics/diagnostics/logToCrashlytics'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {onDeviceBound, withPushSender} from '~/entities/pushes'
import {reportDevice} from './reportDevice'

export function setupPushSender() {
  void withPushSender(({initPushSender}) => initPushSender({onError}))
  // Else the next return to the app would be the first to tell it who has signed in, and by which token to reach him.
  onDeviceBound(() => reportDevice(true))
}

function onError(error: unknown) {
  crashReportCallbacks.onError(error)
  logger.error({msgData: {error}, tags: [DomainEnum.KE_TECH, DomainEnum.KE_CORE]}, 'Error trackPush')
}
