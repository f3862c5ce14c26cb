import {CONVERSION_SOURCE_DEFAULT} from '@vandro/ke-common/constants/appConstants'
import {getDeviceId} from '@vandro/ke-common/device/getDeviceId'
import {JsonStorage} from '@vandro/ke-common/storage/JsonStorage'
import {sleep} from '@vandro/utils'
import type {Conversion} from '~/platform/attribution/contract'
import {log} from './attributionLog'
import {updateConversionData} from './updateConversionData'

const NEED_UPDATE_KEY = 'CONVERSION_DATA_NEED_UPDATE_TS'
const SENDING_KEY = 'CONVERSION_DATA_SENDING'

const MOST_REFUSALS = 200
const AFTER_REFUSAL_MS = 10_000

/** Tells the gateway of conversion data that came too late for the first profile request, also across restarts. */
export function createConversionReport() {
  /** When the data were first missed; absent while nothing is to be reported. */
  let missingSince: number | undefined
  let sending: Conversion | undefined

  const getPendingConversionData = () => JsonStorage.read<Conversion>(SENDING_KEY, {})

  const getStartUpdateTsForConversionData = async () =>
    (await JsonStorage.read<{ts?: number}>(NEED_UPDATE_KEY, {})).ts

  async function setNeedUpdateConversionData(ts: number) {
    if (missingSince !== undefined && missingSince <= ts) return
    missingSince = ts
    await JsonStorage.saveItem(NEED_UPDATE_KEY, {ts})
  }

  /**
   * A report that is running takes the newer result on its next pass. The first one need not be stored: the SDK delivers
   * a result at each start, and the stored time tells that it is still to be reported.
   */
  async function startSendConversionData(conversion: Conversion) {
    const isRunning = sending !== undefined
    sending = conversion
    await (isRunning ? JsonStorage.saveItem(SENDING_KEY, conversion) : sendConversionData())
  }

  async function sendConversionData() {
    if (!sending) return
    const deviceId = await getDeviceId()
    try {
      for (let updateRetries = 0; updateRetries < MOST_REFUSALS; ) {
        const sent: Conversion | undefined = sending
        if (!sent || missingSince === undefined) return
        const updated = await updateConversionData(deviceId, missingSince, reportOf(sent))
        log('debug', 'sendConversionData', {updated, updateRetries})
        if (updated && sending === sent) break
        // A newer result came meanwhile, and goes at once.
        if (updated) continue
        await sleep(AFTER_REFUSAL_MS)
        updateRetries += 1
      }
    } catch (error) {
      log('warn', 'Error sendConversionData', {error, deviceId, conversionData: sending})
    }
    sending = undefined
    missingSince = undefined
    await Promise.all([JsonStorage.removeItem(NEED_UPDATE_KEY), JsonStorage.removeItem(SENDING_KEY)])
  }

  async function checkAndSendPendingConversionData() {
    const [ts, pending] = await Promise.all([getStartUpdateTsForConversionData(), getPendingConversionData()])
    missingSince ??= ts
    if (pending.data && !sending) await startSendConversionData(pending)
  }

  return {
    isAwaited: () => missingSince !== undefined,
    setNeedUpdateConversionData,
    startSendConversionData,
    sendConversionData,
    checkAndSendPendingConversionData,
    getPendingConversionData,
    getStartUpdateTsForConversionData,
  }
}

function reportOf({data}: Conversion) {
  if (!data) throw new Error('No conversionData from appsflyer!')
  return {
    status: data.af_status,
    message: data.af_message,
    source: data.media_source || CONVERSION_SOURCE_DEFAULT,
    name: data.campaign || CONVERSION_SOURCE_DEFAULT,
  }
}
