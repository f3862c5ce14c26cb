import {createListeners} from '../phone/listeners'
import {recordCall} from '../recorder'
import type {FrameMeasurement, FrameRate} from './contract'

const listeners = createListeners<{measurements: FrameMeasurement[]}>()

let intervals = {countInterval: 0, reportInterval: 0}
let nextFrame: number | undefined
let measurements: FrameMeasurement[] = []
let frames = 0
let countedFrom = 0
let reportedAt = 0

/** Counts the frames that the script could have drawn. */
function countFrame(now: number) {
  nextFrame = requestAnimationFrame(countFrame)
  frames += 1
  const passed = now - countedFrom
  if (passed < intervals.countInterval) return
  measurements.push({frameCount: (frames * 1000) / passed})
  frames = 0
  countedFrom = now
  if (now - reportedAt < intervals.reportInterval) return
  const event = {measurements}
  measurements = []
  reportedAt = now
  listeners.tellAll(event)
}

export const frameRate: FrameRate = {
  startMonitor(options) {
    recordCall('frameRate', 'startMonitor', options)
    intervals = options
    if (nextFrame !== undefined) return
    nextFrame = requestAnimationFrame(now => {
      measurements = []
      frames = 0
      countedFrom = now
      reportedAt = now
      nextFrame = requestAnimationFrame(countFrame)
    })
  },
  stopMonitor() {
    recordCall('frameRate', 'stopMonitor')
    if (nextFrame !== undefined) cancelAnimationFrame(nextFrame)
    nextFrame = undefined
  },
  onMeasureDataReceive: listeners.add,
}
