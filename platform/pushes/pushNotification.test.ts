import type {Notification} from 'expo-notifications'
import {presentedPush, pushNotification} from './pushNotification'

const data = {id: '7', tag: 'order-5'}

function fakeNotification(trigger: object | null, contentData?: object) {
  const content = {title: 'Новый заказ', body: 'Репетитор', data: contentData}
  return {date: 0, request: {identifier: '0:1', content, trigger}} as unknown as Notification
}

test.each([
  ['shown by the app on Android', fakeNotification({type: 'push', remoteMessage: {data, messageId: '0:1'}})],
  ['shown by Android while the app was closed', fakeNotification({type: 'push', channelId: 'a'}, data)],
])('a push %s carries its remote message', (_how, notification) => {
  expect(pushNotification(notification).request.trigger).toEqual({remoteMessage: {data, messageId: '0:1'}})
  expect(presentedPush(notification)).toEqual({identifier: '0:1', tag: 'order-5'})
})

test('a push on iOS carries its payload', () => {
  const notification = fakeNotification({type: 'push', payload: data}, data)
  expect(pushNotification(notification).request.trigger).toEqual({payload: data})
  expect(presentedPush(notification)).toEqual({identifier: '0:1', tag: 'order-5'})
})

test('a notification that no push has brought has neither, whatever its data', () => {
  const notification = fakeNotification({type: 'timeInterval'}, data)
  expect(pushNotification(notification).request.trigger).toBeNull()
  expect(presentedPush(notification)).toEqual({identifier: '0:1'})
})
