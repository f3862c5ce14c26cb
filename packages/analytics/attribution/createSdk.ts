/*
 * Wraps the attribution SDK so that its calls wait for one shared start. `getInitializedSdk` runs
 * `beforeStart`, then sets the host and waits for the native part, at most ten seconds, before it
 * starts the SDK. Its promise gives true or false and doesn't reject when the start fails, so
 * events, the profile id and the installation id check it and give up quietly on false.
 */
import {timeout} from '@vandro/ke-common/loading/timeout'
import {createManageablePromise, noop} from '@vandro/utils'
import cloneDeep from 'lodash/cloneDeep'
import once from 'lodash/once'
import {attribution} from '~/platform/attribution'
import {nativeEvents} from '~/platform/nativeEvents'
import {log} from './attributionLog'
import {APPSFLYER_DEV_KEY, APPSFLYER_HOST} from './attributionSettings'

const NATIVE_LIMIT_MS = 10_000
const ID_LIMIT_MS = 10_000

type EventValues = Record<string, unknown>

/** The attribution SDK, started once by whoever needs it first. After a failed start every call does nothing. */
export function createSdk(beforeStart: () => void) {
  let start: Promise<boolean> | undefined

  // Later callers share the first call's promise, so the limit counts from that call. Running out
  // of time resolves like the event itself, and the start goes ahead.
  const checkNativeInitialized = once(async () => {
    const ready = createManageablePromise()
    const unsubscribe = nativeEvents.onNativeIsInitialized(ready.res)
    await timeout(NATIVE_LIMIT_MS, ready.promise).then(() => log('debug', 'nativeIsInitialized'), noop)
    unsubscribe()
  })

  async function initAppsFlyer(options: {devKey: string; isDebug: boolean}) {
    try {
      const host = attribution
        .setHost(APPSFLYER_HOST)
        .then(res => log('info', `Выставлен host ${APPSFLYER_HOST}`, {res}))
      // If the host fails at 2 s and the native word is due at 5 s, the start fails at 2 s. If the
      // host never answers, the native wait alone decides. A host failure after that changes
      // nothing.
      const native = checkNativeInitialized()
      // The host's failure ends the start, but its answer is not waited for: nothing bounds that wait.
      await Promise.race([native, host.then(() => native)])
      log('info', 'интеграция appsflyer-а', {result: await attribution.start(options)})
      return true
    } catch (error) {
      log('warn', 'не получилось интегрировать appsflyer', {error})
      return false
    }
  }

  /** Only start-up, after its check for updates, passes true. */
  function getInitializedSdk(isAfterUpdateCheck = false) {
    // A failed start is kept as well: later calls get the same false, and there is no second
    // attempt.
    if (start) return start
    if (!isAfterUpdateCheck) log('warn', 'Попытка инициализации appsflyer до завершения codepush!')
    // `start` is still unset here, so `beforeStart` must not call `getInitializedSdk`
    // synchronously, or it would recurse.
    beforeStart()
    start = initAppsFlyer({devKey: APPSFLYER_DEV_KEY, isDebug: false})
    return start
  }

  async function trackEvent(eventName: string, values: EventValues = {}) {
    if (!(await getInitializedSdk())) return
    try {
      // A deep copy, so changes made to it don't reach the caller's object.
      await attribution.logEvent(eventName, cloneDeep(values))
    } catch (error) {
      log('warn', 'не получилось отправить событие в appsflyer', {
        eventName,
        error,
        eventValues: JSON.stringify(values),
      })
    }
  }

  return {
    checkNativeInitialized,
    initAppsFlyer,
    getInitializedSdk,
    trackEvent,

    trackAppsFlyerEvent(eventName: string, values?: EventValues) {
      trackEvent(eventName, values).catch(noop)
    },

    async setProfileId(profileId: string) {
      if (await getInitializedSdk()) attribution.setCustomerId(profileId).catch(noop)
    },

    // Null stands for a failed start, a rejected request and an id that takes longer than the
    // limit.
    async getAppsFlyerId(): Promise<string | null> {
      if (!(await getInitializedSdk())) return null
      try {
        return await timeout(ID_LIMIT_MS, attribution.getId())
      } catch (error) {
        log('error', 'Не удалось получить appsflyerId', {error})
        return null
      }
    },
  }
}
