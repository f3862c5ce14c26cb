import {appState} from '../appState'
import type {Phone, PushMessage} from '../phone/contract'
import {keep, kept} from '../phone/kept'
import {answerAsTold, recordCall} from '../recorder'
import {remoteMessage, shownPush, taskData} from './browserPush'
import type {PresentedPush, Pushes, PushResponse, PushTaskEvent} from './contract'

const LAUNCH_CLICK_KEY = 'phone.launchClick'

const receivers = new Map<string, (event: PushTaskEvent) => void | Promise<void>>()
const presented = new Map<string, PresentedPush>()
const clickListeners = new Set<(response: PushResponse) => void>()

/** The click that this load of the page began with; undefined until somebody asks. */
let launch: PushResponse | null | undefined
let isLaunchCleared = false
let isLaunchTold = false

function launchResponse() {
  if (launch === undefined) {
    const kept = sessionStorage.getItem(LAUNCH_CLICK_KEY)
    sessionStorage.removeItem(LAUNCH_CLICK_KEY)
    launch = kept === null ? null : responseTo(JSON.parse(kept))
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
    launchResponse()
    isLaunchCleared = true
  },
  onClick(listener) {
    clickListeners.add(listener)
    const telling = setTimeout(() => {
      const response = launchResponse()
      if (!response || isLaunchTold) return
      isLaunchTold = true
      listener(response)
    })
    return () => {
      clearTimeout(telling)
      clickListeners.delete(listener)
    }
  },
  getDeviceToken: () =>
    answerAsTold('pushes', 'getDeviceToken', [], `browser-device-token-${kept('pushTokensGivenUp', 0) + 1}`),
  async giveUpDeviceToken() {
    await answerAsTold('pushes', 'giveUpDeviceToken', [], undefined)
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
    if (message.message && appState.current() !== 'active') {
      const {identifier} = shownPush(message, remote).request
      presented.set(identifier, {identifier, tag: message.tag})
    }
    for (const receive of receivers.values()) void receive({data: taskData(message, remote), error: null})
  },
  click(message) {
    for (const listener of clickListeners) listener(responseTo(message))
  },
  launchClick(message) {
    // This load's own click is taken out first, or the new one would count as having launched this load.
    launchResponse()
    sessionStorage.setItem(LAUNCH_CLICK_KEY, JSON.stringify(message))
  },
}
