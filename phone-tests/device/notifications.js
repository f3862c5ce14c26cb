/**
 * The notifications that the phone shows, their channels and the number on the app's icon. Android keeps a channel as
 * it was first made, but for its name, and the library takes that number away only together with all notifications.
 */
module.exports = ({os}, {inFront, emit}) => {
  const shown = new Map()
  const channels = new Map()
  let iconNumber = 0
  let task
  let count = 0

  /** What the library tells of a push, in the system's own shape. */
  function pushOf(data) {
    count += 1
    const messageId = `message-${count}`
    const identifier = data.tag ?? messageId
    const remoteMessage = {data, messageId, notification: null}
    const trigger = os === 'ios' ? {type: 'push', payload: data} : {type: 'push', remoteMessage}
    const content = {title: data.title ?? null, body: data.message ?? null, data}
    const heard = os === 'ios' ? {aps: {'content-available': 1}, data, notification: null} : remoteMessage
    return {notification: {date: Date.now(), request: {identifier, content, trigger}}, heard}
  }

  return {
    expoModules: {
      ExpoBadgeModule: {
        async setBadgeCountAsync(next) {
          if (os === 'android' && next === 0) shown.clear()
          iconNumber = next
          return true
        },
        getBadgeCountAsync: async () => iconNumber,
      },
      ExpoNotificationPresenter: {
        getPresentedNotificationsAsync: async () => [...shown.values()],
        dismissNotificationAsync: async identifier => void shown.delete(identifier),
      },
      ExpoNotificationChannelManager: {
        async setNotificationChannelAsync(id, {name, enableVibrate = false}) {
          channels.set(id, {vibrates: enableVibrate, ...channels.get(id), name})
          return {id, name}
        },
      },
      ExpoBackgroundNotificationTasksModule: {
        async registerTaskAsync(name) {
          task = name
          return null
        },
        unregisterTaskAsync: async () => null,
      },
    },
    hand: {
      /** A push arrives. The system shows it, if it has a text and the app isn't in front, and wakes the app's task. */
      push(data) {
        const {notification, heard} = pushOf(data)
        if (data.message && !inFront.isSo()) shown.set(notification.request.identifier, notification)
        emit('ExpoTaskManager', 'TaskManager.executeTask', {
          data: heard,
          error: null,
          executionInfo: {eventId: notification.request.identifier, taskName: task},
        })
      },
      shown: () => [...shown.keys()],
      channels: () => [...channels.values()],
    },
  }
}
