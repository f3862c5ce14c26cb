import {clientMetricsLogger} from '@vandro/ke-logger'
import type {OnMeasurements} from './syncFPSMeasurementsEnabled'
import {useFPSLogger} from './useFPSLogger'

const logMeasurements: OnMeasurements = measurements => {
  for (const {frameCount, ...rest} of measurements) {
    const value = Math.round(frameCount)
    clientMetricsLogger.info({performance: {value, averageValue: value, ...rest}}, 'FPS metrics', [])
  }
}

/** Draws nothing. Mounted once, it reports the frame rate while the remote flag is on. */
export function FPSMonitoring() {
  useFPSLogger(logMeasurements)
  return null
}
