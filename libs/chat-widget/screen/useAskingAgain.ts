import {usePersistCallback} from '@vandro/hooks'
import {useEffect} from 'react'
import {CHAT_EVENTS, type ChatEvent, eventReporter, useChatClient, useRtpState} from '~/libs/chat-widget-core'
import {onPausesEnd} from '~/platform/patience'
import {useIsChatSeen} from '../list/useIsChatSeen'

const FIRST_AFTER_MS = 3000
const AGAIN_AFTER_MS = 30_000

/** All phones lose a server at once, and must not ask together. */
const spread = (pause: number) => pause * (0.5 + Math.random())

/**
 * For what the screen needs and nobody will tell it. While the specialist sees it, it asks now and then, and at once when
 * something may have come: with a push, with the network's return, or while he was writing himself.
 */
export function useAskingAgain(isNeeded: boolean, ask: () => unknown) {
  const askNow = usePersistCallback(ask)
  const isAsking = useIsChatSeen() && isNeeded

  useEffect(() => {
    if (!isAsking) return
    let timer: ReturnType<typeof setTimeout>
    function askAfter(pause: number) {
      timer = setTimeout(() => {
        askNow()
        askAfter(AGAIN_AFTER_MS)
      }, spread(pause))
    }
    function onEvent({type}: ChatEvent) {
      if (type === CHAT_EVENTS.SEND_MESSAGE_SUCCESS) askNow()
    }
    askAfter(FIRST_AFTER_MS)
    eventReporter.addListeners([onEvent])
    const stopListening = onPausesEnd(askNow)
    return () => {
      clearTimeout(timer)
      eventReporter.removeListeners([onEvent])
      stopListening()
    }
  }, [isAsking, askNow])
}

/** For what the socket would tell. Some networks let none through, and all the rest works. */
export function useAskingWithoutSocket(isNeeded: boolean, ask: () => unknown) {
  const isSocketOpen = useRtpState(useChatClient())
  useAskingAgain(isNeeded && !isSocketOpen, ask)
}
