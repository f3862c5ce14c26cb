import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {APPSFLYER_CONVERSION_DATA_KEY} from '@vandro/ke-common/storage/storageKeys'
import {isTestEnv, noop} from '@vandro/utils'
import isEmpty from 'lodash/isEmpty'
import {os} from '~/platform/os'
import {log} from './attributionLog'
import {createConversionListener, type InstallConversionData} from './createConversionListener'
import {createConversionReport} from './createConversionReport'
import {createSdk} from './createSdk'
import {askPermission, getAdvertisingId} from './tracking'

export function createAppsflyerController() {
  const {isAwaited, ...report} = createConversionReport()

  const {listen, ...conversion} = createConversionListener(result => {
    if (isAwaited()) report.startSendConversionData(result).catch(noop)
  })

  const sdk = createSdk(() => {
    init()
    report.checkAndSendPendingConversionData().catch(noop)
  })

  /** Starts to listen. The SDK itself starts later, with `getInitializedSdk`. */
  function init() {
    listen()
    void sdk.checkNativeInitialized()
  }

  /** The ids that profile requests carry, and how the app came to be installed. Found out once and then stored. */
  async function getInstallConversionData(): Promise<InstallConversionData | null> {
    if (isTestEnv) return null
    try {
      const stored = await JsonStorage.read<InstallConversionData>(APPSFLYER_CONVERSION_DATA_KEY, {})
      return isEmpty(stored) ? await findOut() : stored
    } catch (error) {
      log('warn', 'Не получилось получить данные из appsflyer-а', {error})
      return null
    }
  }

  async function findOut() {
    await askPermission()
    const [result, advertisingId, appsflyerId] = await Promise.all([
      conversion.getConversionData(),
      getAdvertisingId(),
      sdk.getAppsFlyerId(),
    ])
    if (!result) await report.setNeedUpdateConversionData(Date.now())

    // Into the result itself: the login reads the ids from `getConversionData`.
    const record: InstallConversionData = result ?? {}
    record.appsflyerId = appsflyerId
    if (advertisingId) record[os.name === 'ios' ? 'idfa' : 'advertisingId'] = advertisingId

    JsonStorage.saveItem(APPSFLYER_CONVERSION_DATA_KEY, record).catch(error =>
      log('warn', 'Ошибка при записи APPSFLYER_CONVERSION_DATA в хранилище', {error}),
    )
    return record
  }

  return {init, getInstallConversionData, ...sdk, ...conversion, ...report}
}

/** The app's one door to install attribution. */
export const AppsflyerController = createAppsflyerController()
