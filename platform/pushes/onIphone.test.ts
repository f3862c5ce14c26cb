import type {Notification, NotificationHandler} from 'expo-notifications'
import {pushes} from './index'

let mockHandler: NotificationHandler | undefined
let mockState = 'active'

jest.mock('../appState', () => ({appState: {current: () => mockState}}))
jest.mock('../os', () => ({os: {name: 'ios'}}))
jest.mock('expo-task-manager', () => ({defineTask() {}}))
jest.mock('expo-notifications', () => ({
  async registerTaskAsync() {},
  setNotificationHandler(handler: NotificationHandler) {
    mockHandler = handler
  },
}))

test('an open app hears once of each push, whether the phone runs the task for it or not', async () => {
  const receive = jest.fn()
  pushes.keepQuietWhileOpen()
  await pushes.startTask('any', receive)
  const comes = (aps: object) => {
    const trigger = {type: 'push', payload: {aps, id: '7'}}
    const content = {title: 'Анна', body: 'Добрый день'}
    const notification = {date: 0, request: {identifier: '1', content, trigger}}
    return mockHandler?.handleNotification(notification as unknown as Notification)
  }

  await comes({alert: 'a', 'content-available': 1})
  expect(receive).not.toHaveBeenCalled()

  expect(await comes({alert: 'a'})).toMatchObject({shouldShowBanner: false})
  // The notification centre lies over the app.
  mockState = 'inactive'
  expect(await comes({alert: 'a', 'content-available': 1})).toMatchObject({
    shouldShowBanner: true,
    shouldShowList: true,
  })
  expect(receive.mock.calls).toMatchObject([[{data: {request: {content: {body: 'Добрый день'}}}}]])
})
