import type {Pushes} from './contract'

/** The driver as a fresh load of the page has it. */
function load(): typeof import('./index.web') {
  let driver: typeof import('./index.web') | undefined
  jest.isolateModules(() => {
    driver = require('./index.web')
  })
  if (!driver) throw new Error('The driver did not load')
  return driver
}

const launchedBy = (pushes: Pushes) =>
  pushes.lastResponse()?.notification.request.trigger?.remoteMessage?.data

test('a launching click survives one load only', () => {
  const first = load()
  first.pushesHand.launchClick({id: '7', deeplink: 'kedesk-react-app://orders'})
  expect(launchedBy(first.pushes)).toBeUndefined()

  const second = load()
  expect(launchedBy(second.pushes)).toEqual({id: '7', deeplink: 'kedesk-react-app://orders'})
  second.pushes.clearLastResponse()
  expect(second.pushes.lastResponse()).toBeNull()

  expect(launchedBy(load().pushes)).toBeUndefined()
})

test('the click listener hears of the launching click once, whoever listens', () => {
  jest.useFakeTimers()
  load().pushesHand.launchClick({id: '8'})
  const {pushes} = load()
  const heard = jest.fn()
  pushes.onClick(heard)()
  pushes.onClick(heard)
  jest.runAllTimers()
  pushes.onClick(heard)
  jest.runAllTimers()
  expect(heard).toHaveBeenCalledTimes(1)
})
