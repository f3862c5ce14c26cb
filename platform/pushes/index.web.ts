/*
 * Plays the phone's push service in a browser. `pushesHand` sends in pushes and clicks, and
 * `pushes` lets the app receive them; both work on the same receivers, listeners and shown
 * notifications. A click that is to launch the app waits in `sessionStorage` for the next load of
 * the page, which takes it out once and keeps it in `launch`.
 */
import {appState} from '../appState'
import type {Phone, PushMessage} from '../phone/contract'
import {keep, kept} from '../phone/kept'
import {createListeners} from '../phone/listeners'
import {answerAsTold, recordCall} from '../recorder'
import {remoteMessage, shownPush, taskData} from './browserPush'
import type {PresentedPush, Pushes, PushResponse, ReceivePush} from './contract'

const LAUNCH_CLICK_KEY = 'phone.launchClick'

const receivers = new Map<string, ReceivePush>()
const presented = new Map<string, PresentedPush>()
const clicks = createListeners<PushResponse>()

/** The click that this load of the page began with; undefined until somebody asks. */
let launch: PushResponse | null | undefined
let isLaunchCleared = false
let isLaunchTold = false

/**
 * Removing the stored click keeps a later reload from starting with it again. `null` means that
 * there was none, and is remembered too.
 */
function launchResponse() {
  if (launch === undefined) {
    const message = sessionStorage.getItem(LAUNCH_CLICK_KEY)
    sessionStorage.removeItem(LAUNCH_CLICK_KEY)
    launch = message === null ? null : responseTo(JSON.parse(message))
  }
  return launch
}

const responseTo = (message: PushMessage): PushResponse => ({
  notification: shownPush(message, remoteMessage(message)),
})

export const pushes: Pushes = {
  async startTask(name, receive) {
    receivers.set(name, receive)
  },
  lastResponse: () => (isLaunchCleared ? null : launchResponse()),
  clearLastResponse() {
    // Takes the click out of the storage even if nobody has asked for it yet, or the next load
    // would begin with it.
    launchResponse()
    isLaunchCleared = true
  },
  onClick(listener) {
    const unsubscribe = clicks.add(listener)
    // Waits a tick, so that the caller has its unsubscribe function first. Only one listener hears
    // of the launch, and one that leaves before the tick doesn't use it up.
    const telling = setTimeout(() => {
      const response = launchResponse()
      if (!response || isLaunchTold) return
      isLaunchTold = true
      listener(response)
    })
    return () => {
      clearTimeout(telling)
      unsubscribe()
    }
  },
  getDeviceToken: () =>
    answerAsTold('pushes', 'getDeviceToken', [], `browser-device-token-${kept('pushTokensGivenUp', 0) + 1}`),
  async giveUpDeviceToken() {
    await answerAsTold('pushes', 'giveUpDeviceToken', [], undefined)
    // Counted only after the answer, so a refusal leaves the token as it was. The first token ends
    // in 1, the one after giving up in 2.
    keep('pushTokensGivenUp', kept('pushTokensGivenUp', 0) + 1)
  },
  onTokenChange: () => () => undefined,
  keepQuietWhileOpen: () => recordCall('pushes', 'keepQuietWhileOpen'),
  getPresented: async () => [...presented.values()],
  async dismiss(identifier) {
    recordCall('pushes', 'dismiss', identifier)
    presented.delete(identifier)
  },
  setBadge: count => answerAsTold('pushes', 'setBadge', [count], undefined),
}

export const pushesHand: Pick<Phone, 'push' | 'click' | 'launchClick'> = {
  push(message) {
    const remote = remoteMessage(message)
    // Only a push with a text that comes while the app isn't active is shown. One with the same
    // tag has the same identifier and replaces the earlier.
    if (message.message && appState.current() !== 'active') {
      const {identifier} = shownPush(message, remote).request
      presented.set(identifier, {identifier, tag: message.tag})
    }
    for (const receive of receivers.values()) void receive({data: taskData(message, remote), error: null})
  },
  click: message => clicks.tellAll(responseTo(message)),
  launchClick(message) {
    // This load's own click is taken out first, or the new one would count as having launched this load.
    launchResponse()
    sessionStorage.setItem(LAUNCH_CLICK_KEY, JSON.stringify(message))
  },
}
