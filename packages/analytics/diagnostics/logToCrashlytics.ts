import type {LogData} from '@vandro/ke-logger'
import {errorMessageOf} from '@vandro/ke-logger/serializeError'
import {SERIALIZE_ERROR_TEXT} from '@vandro/ke-logger/serializeRecord'
import {isTestEnv, noop} from '@vandro/utils'
import {crashReporter} from '~/platform/crashReporter'
import {appSources} from '../appSources'
import {errorKeys, networkKeys, screenKeys, updateKeys} from './crashKeys'

let reportedUserId = ''

/** Copies a log record into the crash reporter, as a line of its log or as a non-fatal error. */
export async function logToCrashlytics(data: LogData, message = '', asError = false) {
  if (isTestEnv) return
  await reportUser().catch(noop)
  const msgData = textOf(data.msgData)
  await crashReporter.setKeys({
    ...errorKeys(data),
    ...updateKeys(),
    ...(await networkKeys()),
    ...(await screenKeys()),
    msgData,
  })
  if (asError) crashReporter.recordError(message)
  else crashReporter.log(`${message} ${msgData}`)
}

/** For the failures of the queues, which cannot go through the logger: it stands on one of them. */
export const crashReportCallbacks = {
  onError: (error: unknown) => void logToCrashlytics({error}, errorMessageOf(error), true),
}

async function reportUser() {
  const id = appSources.getProfileId()
  if (!id || id === reportedUserId) return
  await crashReporter.setUserId(`PROFILE ${id}`)
  reportedUserId = id
}

function textOf(msgData: unknown) {
  try {
    return JSON.stringify(msgData) ?? ''
  } catch {
    return SERIALIZE_ERROR_TEXT
  }
}
