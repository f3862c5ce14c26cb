import {APP_VER} from '@vandro/ke-common/release/versions'
import {noop} from '@vandro/utils'
import once from 'lodash/once'
import {crashReporter} from '~/platform/crashReporter'
import {scriptEngine} from '~/platform/scriptEngine'

/** A script that fails as it starts must crash: only then does the phone go back to the one before the update. */
const CRASH_FREELY_MS = 10_000

export const setupGlobalErrors = once(() => {
  setTimeout(scriptEngine.swallowUncaughtErrors, CRASH_FREELY_MS)
  scriptEngine.onUnhandledRejection(crashReporter.recordUnhandledRejection)
  crashReporter.setKeys({'uiSubVersion.appVersion': APP_VER}).catch(noop)
})
