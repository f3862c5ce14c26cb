/*
 * Reads the remote flag afresh and starts or stops the frame monitor to match. A repeated call is
 * fine in either state, as the start drops the former listener first.
 */
import {DomainEnum, logger} from '@vandro/ke-logger'
import type {FrameMeasurement} from '~/platform/frameRate/contract'
import {remoteConfig} from '~/platform/remoteConfig'
import {initFPSMonitor, stopFPSMonitor} from './fpsMonitor'

const FLAG = 'performance_metrics_enabled'

export type OnMeasurements = (measurements: FrameMeasurement[]) => void

/** Starts or stops the monitor, as the remote flag says now. */
export async function syncFPSMeasurementsEnabled(onMeasurements: OnMeasurements) {
  if (!(await fetchRemoteConfigValue())) return stopFPSMonitor()
  initFPSMonitor({
    // With these intervals a report carries about two measurements, 1000 / 500, which is why the
    // listener gets an array.
    onMeasure: event => onMeasurements(event.measurements),
    countInterval: 500,
    reportInterval: 1000,
  })
}

/**
 * Any failure on the way is logged and read as false, so a monitor that runs is stopped when the
 * config cannot be fetched.
 */
async function fetchRemoteConfigValue() {
  try {
    await remoteConfig.setDefaults({[FLAG]: false})
    await remoteConfig.fetch(0)
    await remoteConfig.fetchAndActivate()
    // Without this `await` a rejection would pass by the `catch` below.
    return await remoteConfig.getBoolean(FLAG)
  } catch (error) {
    logger.warn({error, tags: [DomainEnum.KE_TECH]}, 'Failed to fetch firebase remote config')
    return false
  }
}
