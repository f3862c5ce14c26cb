import {LogTags, logger} from '@vandro/ke-logger'
import {createManageablePromise, noop} from '@vandro/utils'
import {goToSettingsIos, IS_IOS} from '@vandro/utils-rn'
import {appState} from '~/platform/appState'
import {permissions} from '~/platform/permissions'
import {createListeners} from '~/platform/phone/listeners'
import {setupNotificationClickListener} from './clicks/clickListener'
import type {LinkPayload} from './clicks/onNotificationClick'
import {handleDeviceLogin, handleDeviceLogout} from './device/deviceBinding'
import {
  askForToken,
  getDeviceToken,
  giveUpToken,
  keepAwayPushes,
  NO_DEVICE_TOKEN,
  setupPushTokenListener,
  takeNewToken,
} from './device/deviceToken'
import {requestNotificationPermissions} from './notificationPermissions'
import {PUSH_LOG_TAGS} from './pushLog'

export const NOTIFICATION_OPEN_DEEPLINK = 'NOTIFICATION_OPEN_DEEPLINK'

/** The first token of a script's run is the one that the app keeps to, until it is given up. */
let coming = createManageablePromise<string>()

let hasCome = false

function take(token: string) {
  hasCome = true
  coming.res(token)
}

function keepTo(token: string) {
  coming = createManageablePromise()
  take(token)
}

/** A start without a network may have brought none, and nothing tells of one that comes later. */
async function tokenForLogin() {
  const token = await takeNewToken()
  if (token) keepTo(token)
  else if (!hasCome) void askForToken().then(take, noop)
  return coming.promise
}

const events = {[NOTIFICATION_OPEN_DEEPLINK]: createListeners<LinkPayload>()}
const subscriptions: (() => void)[] = []

export const NotificationController = {
  /** Asks for the permission, and listens for clicks and for the token. Can be called again. */
  configure() {
    try {
      // A push may have started the app, and the phone has nowhere to ask until it is opened.
      appState.onceInFront(() => void requestNotificationPermissions().catch(noop))
      for (const unsubscribe of subscriptions.splice(0)) unsubscribe()
      subscriptions.push(setupNotificationClickListener())
      subscriptions.push(setupPushTokenListener(take))
    } catch (error) {
      logger.error(
        {msgData: {error}, tags: PUSH_LOG_TAGS},
        `${LogTags.Notifications} notificationController configure fail`,
      )
    }
  },

  /** Returns what ends the subscription. */
  addListener: (event: keyof typeof events, listener: (payload: LinkPayload) => void) =>
    events[event].add(listener),

  handleDeeplink(deeplink?: string, hash?: string) {
    if (deeplink) events[NOTIFICATION_OPEN_DEEPLINK].tellAll({deeplink, hash})
  },

  sendLogin: () => handleDeviceLogin(tokenForLogin()),

  /** Never fails. */
  sendLogout: () => handleDeviceLogout(coming.promise),

  /** For a log-out, whose request to the server may get lost. */
  giveUpToken() {
    keepTo(NO_DEVICE_TOKEN)
    void giveUpToken()
  },

  /** For a return of the network or to the app: without a network Android keeps the token that was given up. */
  keepAwayPushes,

  /** "0000" when the phone gives none within a minute. */
  getDeviceToken: () => getDeviceToken(coming.promise),

  openSystemNotificationSettings() {
    const opening = IS_IOS ? goToSettingsIos() : permissions.openSettings('notifications')
    opening.catch(noop)
  },
}
