import {crashReportCallbacks} from '@vandro/analytics/diagnostics/logToCrashlytics'
import {DomainEnum, logger} from '@vandro/ke-logger'
import {withPushSender} from '~/entities/pushes'

export function setupPushSender() {
  void withPushSender(({initPushSender}) => initPushSender({onError}))
}

function onError(error: unknown) {
  crashReportCallbacks.onError(error)
  logger.error({msgData: {error}, tags: [DomainEnum.KE_TECH, DomainEnum.KE_CORE]}, 'Error trackPush')
}
