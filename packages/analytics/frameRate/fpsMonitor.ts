/*
 * Starts and stops the platform's frame monitor and keeps the listener's unsubscribe function in
 * the module, so there is one listener at most, whoever calls.
 */
import {frameRate} from '~/platform/frameRate'
import type {FrameMeasurement} from '~/platform/frameRate/contract'

interface MonitorOptions {
  onMeasure?: (event: {measurements: FrameMeasurement[]}) => void
  countInterval?: number
  reportInterval?: number
}

let unsubscribe: (() => void) | undefined

export function initFPSMonitor({onMeasure, countInterval = 1000, reportInterval = 5000}: MonitorOptions) {
  // Starting again replaces the former listener; with both in place each measurement would be
  // reported twice.
  unsubscribe?.()
  // Without `onMeasure` there is nothing to unsubscribe later, but the monitor still starts.
  unsubscribe = onMeasure && frameRate.onMeasureDataReceive(onMeasure)
  frameRate.startMonitor({countInterval, reportInterval})
}

export function stopFPSMonitor() {
  unsubscribe?.()
  unsubscribe = undefined
  frameRate.stopMonitor()
}
