import {frameRate} from '.'

beforeEach(() => jest.useFakeTimers())

test('frames are reported while the monitor runs, once however often it was started', () => {
  const hear = jest.fn()
  const stopHearing = frameRate.onMeasureDataReceive(hear)
  const options = {countInterval: 500, reportInterval: 1000}
  frameRate.startMonitor(options)
  frameRate.startMonitor(options)
  jest.advanceTimersByTime(2200)
  expect(hear).toHaveBeenCalledTimes(2)
  for (const {frameCount} of hear.mock.calls[0]?.[0].measurements ?? [])
    expect(frameCount).toBeCloseTo(62.5, 0)
  expect(hear.mock.calls[0]?.[0].measurements).toHaveLength(2)

  frameRate.stopMonitor()
  jest.advanceTimersByTime(5000)
  expect(hear).toHaveBeenCalledTimes(2)
  stopHearing()
})
