/*
 * Mounts the two test providers with components that wait for the queue, and checks when their
 * callbacks run.
 */
import {render, waitFor} from '@testing-library/react'
import {LoggersTestProvider} from '@vandro/ke-logger/LoggersTestProvider'
import {AnalyticsTestProvider, useAnalyticsIsReady} from '.'

function Waiting({onReady}: {onReady: () => void}) {
  useAnalyticsIsReady(onReady)
  return null
}

test('a component learns once that the queue has started, unless it is gone by then', async () => {
  const [staying, leaving] = [jest.fn(), jest.fn()]
  const tree = (hasBoth: boolean) => (
    <>
      <LoggersTestProvider />
      <AnalyticsTestProvider>
        <Waiting onReady={staying} />
        {hasBoth && <Waiting onReady={leaving} />}
      </AnalyticsTestProvider>
    </>
  )
  // The second component is removed while the queue is still starting, so its callback stays
  // silent only if unmounting ends its watch.
  render(tree(true)).rerender(tree(false))
  expect(staying).not.toHaveBeenCalled()

  await waitFor(() => expect(staying).toHaveBeenCalledTimes(1))
  expect(leaving).not.toHaveBeenCalled()
})
