/*
 * Mounts the component on a fake clock and counts the logged measurements in windows of four
 * seconds. The flag goes from off to on, and then its fetch fails; each change should show only
 * after a return to the foreground.
 */
import {act, render} from '@testing-library/react'
import {clientMetricsLogger, logger} from '@vandro/ke-logger'
import {appStateHand} from '~/platform/appState/index.web'
import {tellAnswer} from '~/platform/recorder'
import {FPSMonitoring} from './FPSMonitoring'

const logged = jest.spyOn(clientMetricsLogger, 'info')
const warned = jest.spyOn(logger, 'warn')

async function recordsOverFourSeconds() {
  // Cleared first, so the count covers this window alone.
  logged.mockClear()
  // The async form also lets promises settle between timers, which the flag's chain of awaits
  // needs.
  await act(() => jest.advanceTimersByTimeAsync(4000))
  return logged.mock.calls.length
}

function returnToForeground() {
  act(() => appStateHand.state('background'))
  act(() => appStateHand.state('active'))
}

test('frames are reported while the flag, read at each return to the foreground, is on', async () => {
  jest.useFakeTimers()
  render(<FPSMonitoring />)
  expect(await recordsOverFourSeconds()).toBe(0)

  tellAnswer('remoteConfig', 'getBoolean', true)
  expect(await recordsOverFourSeconds()).toBe(0)
  returnToForeground()
  // The second return starts the monitor again while it runs. A listener left over from the first
  // would double the count.
  returnToForeground()
  // Two measurements a second, each of them once; the last report may still be on its way.
  expect(await recordsOverFourSeconds()).toBe(6)
  // The test's clock draws a frame every 16 ms.
  expect(logged).toHaveBeenLastCalledWith({performance: {value: 63, averageValue: 63}}, 'FPS metrics', [])

  // The flag's last answer was true, but a failed fetch counts as off and stops the monitor.
  tellAnswer('remoteConfig', 'fetch', new Error('offline'))
  returnToForeground()
  expect(await recordsOverFourSeconds()).toBe(0)
  expect(warned.mock.calls).toEqual([
    [{error: new Error('offline'), tags: ['KE_TECH']}, 'Failed to fetch firebase remote config'],
  ])
})
