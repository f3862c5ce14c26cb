import type {Phone, PushMessage} from '../phone/contract'
import {answerAsTold, recordCall} from '../recorder'
import {clickResponse, taskData} from './browserPush'
import type {Pushes, PushResponse, PushTaskEvent} from './contract'

const LAUNCH_CLICK_KEY = 'phone.launchClick'

const receivers = new Map<string, (event: PushTaskEvent) => void | Promise<void>>()

/** The click that this load of the page began with; undefined until somebody asks. */
let launch: PushResponse | null | undefined
let isLaunchCleared = false
let isLaunchTold = false

function launchResponse() {
  if (launch === undefined) {
    const kept = sessionStorage.getItem(LAUNCH_CLICK_KEY)
    sessionStorage.removeItem(LAUNCH_CLICK_KEY)
    launch = kept === null ? null : clickResponse(JSON.parse(kept))
  }
  return launch
}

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
    const telling = setTimeout(() => {
      const response = launchResponse()
      if (!response || isLaunchTold) return
      isLaunchTold = true
      listener(response)
    })
    return {remove: () => clearTimeout(telling)}
  },
  getDeviceToken: () => answerAsTold('pushes', 'getDeviceToken', [], 'browser-device-token'),
  onTokenChange: () => ({remove() {}}),
  keepQuietWhileOpen: () => recordCall('pushes', 'keepQuietWhileOpen'),
  getPresented: () => answerAsTold('pushes', 'getPresented', [], []),
  dismiss: identifier => answerAsTold('pushes', 'dismiss', [identifier], undefined),
  setBadge: count => answerAsTold('pushes', 'setBadge', [count], undefined),
}

export const pushesHand: Pick<Phone, 'push' | 'launchClick'> = {
  push(message: PushMessage) {
    for (const receive of receivers.values()) void receive({data: taskData(message), error: null})
  },
  launchClick(message: PushMessage) {
    // This load's own click is taken out first, or the new one would count as having launched this load.
    launchResponse()
    sessionStorage.setItem(LAUNCH_CLICK_KEY, JSON.stringify(message))
  },
}
