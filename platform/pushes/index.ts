import {
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPresentedNotificationsAsync,
  registerTaskAsync,
  setBadgeCountAsync,
  setNotificationHandler,
} from 'expo-notifications'
import {defineTask} from 'expo-task-manager'
import type {Pushes} from './contract'
import {presentedPush, pushNotification} from './pushNotification'

const quiet = {
  shouldShowBanner: false,
  shouldShowList: false,
  shouldPlaySound: false,
  shouldSetBadge: false,
}

export const pushes: Pushes = {
  async startTask(name, receive) {
    defineTask(name, async ({data, error}) => receive({data, error}))
    await registerTaskAsync(name)
  },
  lastResponse() {
    const response = getLastNotificationResponse()
    return response && {notification: pushNotification(response.notification)}
  },
  clearLastResponse: clearLastNotificationResponse,
  onClick(listener) {
    const subscription = addNotificationResponseReceivedListener(({notification}) =>
      listener({notification: pushNotification(notification)}),
    )
    return () => subscription.remove()
  },
  getDeviceToken: async () => (await getDevicePushTokenAsync()).data,
  onTokenChange(listener) {
    const subscription = addPushTokenListener(({data}) => listener(data))
    return () => subscription.remove()
  },
  keepQuietWhileOpen: () => setNotificationHandler({handleNotification: async () => quiet}),
  getPresented: async () => (await getPresentedNotificationsAsync()).map(presentedPush),
  dismiss: dismissNotificationAsync,
  async setBadge(count) {
    await setBadgeCountAsync(count)
  },
}
