/*
 * Checks how the device id and the description are made, stored and kept. Each `startApp` loads
 * the module afresh, as a new run of the app would: what the module remembers is gone, while
 * `localStorage` stays. The import here is of types alone and loads nothing.
 */
import type * as Device from './index'

const DEVICE_ID = /^[\da-f]{32}$/

function startApp(): typeof Device {
  jest.resetModules()
  return require('./index')
}

/**
 * Only the next call throws; after it the real operation is back.
 */
const failOnce = (operation: 'getItem' | 'setItem') =>
  jest.spyOn(Storage.prototype, operation).mockImplementationOnce(() => {
    throw new Error('the store is busy')
  })

beforeEach(() => localStorage.clear())

// Nothing stored, broken JSON and an empty id all lead to a new id.
test.each([null, '{broken', '""'])(
  'with %j stored, one id is made for all callers and later runs',
  async text => {
    if (text) localStorage.setItem('deviceId', text)
    const {getDeviceId} = startApp()
    const [id, sameId] = await Promise.all([getDeviceId(), getDeviceId()])
    expect(id).toMatch(DEVICE_ID)
    expect(sameId).toBe(id)
    expect(localStorage.getItem('deviceId')).toBe(`"${id}"`)
    expect(await startApp().getDeviceId()).toBe(id)
  },
)

test('a failed read does not cost the installation its id', async () => {
  const id = await startApp().getDeviceId()
  failOnce('getItem')
  expect(await startApp().getDeviceId()).toMatch(DEVICE_ID)
  // The id made during the failed read has not replaced the stored one.
  expect(await startApp().getDeviceId()).toBe(id)
})

test('an id that cannot be stored still serves this run', async () => {
  failOnce('setItem')
  expect(await startApp().getDeviceId()).toMatch(DEVICE_ID)
})

test('the description is asked for again after a failure, and kept after a success', async () => {
  const {getDeviceId, getDeviceInfo} = startApp()
  // Required after `startApp`, so this is the instance that the fresh module gets, not one from
  // before the reset.
  jest
    .spyOn(require('~/platform/deviceInfo').deviceInfo, 'carrier')
    .mockRejectedValueOnce(new Error('no SIM'))
  expect(await getDeviceInfo()).toBeUndefined()
  const description = await getDeviceInfo()
  expect(description).toMatchObject({
    platform: 'android',
    uid: await getDeviceId(),
    deviceId: 'shiba',
    idfv: null,
  })
  // `toBe` asks for the same object, so the description was not put together again.
  expect(await getDeviceInfo()).toBe(description)
})
