import {
  AndroidImportance,
  addNotificationResponseReceivedListener,
  addPushTokenListener,
  clearLastNotificationResponse,
  dismissNotificationAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPresentedNotificationsAsync,
  registerTaskAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  setNotificationHandler,
  unregisterForNotificationsAsync,
} from 'expo-notifications'
import {defineTask} from 'expo-task-manager'
import {appState} from '../appState'
import {os} from '../os'
import type {Pushes, PushNotification, ReceivePush} from './contract'
import {presentedPush, pushNotification} from './pushNotification'

/** The library's own channel for what names none, so that all pushes are in one. */
const CHANNEL = 'expo_notifications_fallback_notification_channel'

const receivers = new Set<ReceivePush>()

const quiet = {
  shouldShowBanner: false,
  shouldShowList: false,
  shouldPlaySound: false,
  shouldSetBadge: false,
}

const loud = {shouldShowBanner: true, shouldShowList: true, shouldPlaySound: true, shouldSetBadge: false}

/** An iPhone runs the task only for a push that says "content-available". An open app hears of the others here alone. */
function tellOfAlert(push: PushNotification) {
  const {aps} = push.request.trigger?.payload ?? {}
  if (Object(aps)['content-available'] === 1) return
  for (const receive of receivers) void receive({data: push, error: null})
}

/** Android keeps a channel as it was first made, but for its name, which stands in the phone's settings. */
const makeChannel = () =>
  setNotificationChannelAsync(CHANNEL, {
    name: 'Заказы и сообщения',
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
  })

export const pushes: Pushes = {
  async startTask(name, receive) {
    receivers.add(receive)
    defineTask(name, async ({data, error}) => receive({data, error}))
    await Promise.all([registerTaskAsync(name), os.name === 'android' && makeChannel()])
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
  giveUpDeviceToken: unregisterForNotificationsAsync,
  onTokenChange(listener) {
    const subscription = addPushTokenListener(({data}) => listener(data))
    return () => subscription.remove()
  },
  keepQuietWhileOpen: () =>
    setNotificationHandler({
      async handleNotification(notification) {
        if (os.name !== 'ios') return quiet
        tellOfAlert(pushNotification(notification))
        // Something of the system's may lie over the app, and the app's own banner doesn't show then.
        return appState.current() === 'active' ? quiet : loud
      },
    }),
  getPresented: async () => (await getPresentedNotificationsAsync()).map(presentedPush),
  dismiss: dismissNotificationAsync,
  async setBadge(count) {
    // On Android the library could take the number away only together with all notifications, those of new orders
    // too. The phone counts the notifications by itself there.
    if (os.name === 'ios') await setBadgeCountAsync(count)
  },
}
