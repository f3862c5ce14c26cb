/**
 * Runs the throttled hook on a fake clock, with stubs for the store and the navigation that write
 * to one list.
 */
const mockDone: string[] = []

jest.mock('../store/getAppStore', () => ({
  getAppStore: async () => ({dispatch: ({type}: {type: string}) => mockDone.push(`${Date.now()} ${type}`)}),
}))
jest.mock('@vandro/rke-navigation/rkeNavigation', () => ({
  rkeNavigation: {goTo: (name: string) => mockDone.push(name)},
}))

test('a burst of refusals logs out once, at once, and nothing follows when its time is over', async () => {
  jest.useFakeTimers({now: 0})
  const {throttledOnLogOutNecessary} = await import('./throttledOnLogOutNecessary')

  // The calls fall at 0, 500, 1000 and 3000 ms. The second and third are within 3000 ms of the
  // first and are dropped; the last is just outside. The final 10 seconds would bring out a
  // trailing call.
  for (const pause of [500, 500, 2000, 10_000]) {
    await throttledOnLogOutNecessary()
    jest.advanceTimersByTime(pause)
  }

  expect(mockDone).toEqual(['0 LOG_OUT_ADAPTER', 'authStack', '3000 LOG_OUT_ADAPTER', 'authStack'])
})
