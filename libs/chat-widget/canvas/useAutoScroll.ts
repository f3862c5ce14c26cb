import {useEffect, useLayoutEffect, useRef} from 'react'
import {
  CHAT_EVENTS,
  type EnrichedMessage,
  eventReporter,
  useOnUpdateLayoutEffect,
} from '~/libs/chat-widget-core'
import type {Scroller} from '../list/createScroller'
import {useOptions} from '../options/options'
import {pullsListDown} from './pullsListDown'

interface Inputs {
  messages: EnrichedMessage[]
  currentUserId: string
  /** The first message under the "unread" line, or null where there is no line. Absent until that is known. */
  firstUnreadId?: string | null
  highlightedId?: string | null
  /** Newer pages are still to come. */
  hasNewer: boolean
}

/** Scrolls to the first unread message, after new ones, and to a highlighted one. Gives the ref for the container. */
export function useAutoScroll({messages, currentUserId, firstUnreadId, highlightedId, hasNewer}: Inputs) {
  const {disableStickyScrollFrom, initialScroll, unreadsPredicate} = useOptions().behaviour
  const scroll = useRef<Scroller['controls']>(null)
  const [oldest] = messages
  const newest = messages.at(-1)
  // A chat that is unread as a whole has no line, and is read from its first message on.
  const startId = firstUnreadId === null && oldest && unreadsPredicate(oldest) ? oldest._id : firstUnreadId
  const wasCatchingUp = useRef(hasNewer)
  const reachedUnreadId = useRef<string | null>(undefined)

  useOnUpdateLayoutEffect(() => {
    const controls = scroll.current
    if (!newest || !controls) return
    if (newest.$state === 'send') return controls.scrollToBottom()
    if (newest.isUnread)
      eventReporter.info({type: CHAT_EVENTS.MESSAGE_RECEIVED, msgData: {messageId: newest._id}, data: newest})

    // The missed messages are read from their line on.
    if (firstUnreadId && firstUnreadId !== reachedUnreadId.current) return
    // Following a newer page would lead past the unread messages, and mark them all as read.
    if (wasCatchingUp.current) controls.keepPlace()
    else if (
      pullsListDown(newest.author, currentUserId, disableStickyScrollFrom) &&
      controls.isNeedScrollToNewMessages()
    ) {
      controls.scrollToBottom()
    }
  }, [newest?.$key, currentUserId])

  useEffect(() => {
    wasCatchingUp.current = hasNewer
  }, [hasNewer])

  useLayoutEffect(() => {
    const isFirst = reachedUnreadId.current === undefined
    reachedUnreadId.current = firstUnreadId
    // Later on, whoever has gone up to read older messages stays there.
    if (initialScroll === 'unread' && (isFirst || scroll.current?.isNeedScrollToNewMessages()))
      scroll.current?.scrollToNewMessagesSection(startId)
  }, [firstUnreadId, startId, initialScroll])

  useEffect(() => {
    // A quoted message that isn't loaded yet is shown when its page comes.
    if (!highlightedId || !messages.some(({_id}) => _id === highlightedId)) return
    // The first frame draws new messages, and by the second the list knows their places.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => scroll.current?.scrollToNewMessagesSection(highlightedId))
    })
    return () => cancelAnimationFrame(frame)
  }, [messages, highlightedId])

  return scroll
}
