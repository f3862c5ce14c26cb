import type {NativeScrollEvent, NativeSyntheticEvent, SectionList} from 'react-native'
import type {EnrichedMessage} from '~/libs/chat-widget-core'
import {type DateSection, findMessageIndexByUnreadId} from './sections'

export type MessageListView = SectionList<EnrichedMessage, DateSection>

/** Nearer than this the list follows new messages, and farther away it shows the button that leads back. */
const NEWEST_END = 124
const RETRY_MS = 100
/**
 * A message that is scrolled to stands a point above the list's edge, and this much higher for each later day, but never
 * so high that it is out of sight.
 */
const SECTION_OFFSET = 80
const MAX_SECTION_OFFSET = 320
/** Until the list has stood still for so long after a scroll to a message, new rows don't push that message away. */
const SETTLING_MS = 1000
/** A list that hasn't moved for so long is on its way to nowhere. */
const STANDING_MS = 150

/** Both a browser's elements and a phone's views are such. The toolkit's type is older than that. */
interface Row {
  /** The list's cell, with the row's margins. */
  readonly parentElement: {readonly offsetTop: number} | null
}

/** Moves the turned list, whose offset 0 is the newest message, and knows where it stands. */
export function createScroller(getList: () => MessageListView | null, onFarChange: (isFar: boolean) => void) {
  let offset = 0
  /** The message that was last scrolled to, until the specialist or a new message takes the list elsewhere. */
  let targetId: string | undefined
  let settlesAt = 0
  /** The list has been told to scroll, and a busy phone may tell of it later than it settles. */
  let isAnswerDue = false
  let movedAt = 0
  let retry: ReturnType<typeof setTimeout> | undefined
  /** Those that are mounted, by the message's id. */
  const rows = new Map<string, Row>()

  const scrollTo = (y: number, animated: boolean) => getList()?.getScrollResponder()?.scrollTo({y, animated})

  const isSettled = () => retry === undefined && Date.now() >= settlesAt

  function stopSeeking() {
    clearTimeout(retry)
    retry = undefined
  }

  function release() {
    stopSeeking()
    targetId = undefined
    settlesAt = 0
    isAnswerDue = false
  }

  function seek(id: string | null | undefined, animated = false) {
    const list = getList()
    const place = id && list && findMessageIndexByUnreadId(id, list.props.sections)
    if (!place) return
    stopSeeking()
    targetId = id
    movedAt = Date.now()
    settlesAt = movedAt + SETTLING_MS
    isAnswerDue = true
    const {sectionIndex, messageIndex} = place
    const viewOffset = Math.min(SECTION_OFFSET * sectionIndex, MAX_SECTION_OFFSET) + 1
    const cell = rows.get(id)?.parentElement
    // The newest messages would lie below the edge, with no button that leads to them.
    if (cell && cell.offsetTop - viewOffset <= NEWEST_END) return scrollTo(0, animated)
    // The list counts the section's header as its item 0.
    list.scrollToLocation({sectionIndex, itemIndex: messageIndex + 1, viewOffset, animated})
  }

  function seekAgain() {
    stopSeeking()
    seek(targetId)
  }

  return {
    controls: {
      scrollToBottom() {
        release()
        scrollTo(0, true)
      },
      scrollToNewMessagesSection: (id: string | null | undefined) => seek(id, true),
      /** After newer messages were put in, returns to the one that was scrolled to. */
      keepPlace: seekAgain,
      isNeedScrollToNewMessages: () => offset < NEWEST_END,
    },

    listProps: {
      noteRow(id: string, row: unknown) {
        if (row) rows.set(id, row as Row)
        else rows.delete(id)
      },
      onScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
        movedAt = Date.now()
        if (!isSettled() || isAnswerDue) settlesAt = movedAt + SETTLING_MS
        isAnswerDue = false
        const wasFar = offset > NEWEST_END
        offset = nativeEvent.contentOffset.y
        if (wasFar !== offset > NEWEST_END) onFarChange(!wasFar)
      },
      onScrollToIndexFailed({
        highestMeasuredFrameIndex,
        averageItemLength,
      }: {
        highestMeasuredFrameIndex: number
        averageItemLength: number
      }) {
        // The list measures only rows near the screen, so it has to be brought nearer before another try can work.
        scrollTo(highestMeasuredFrameIndex * averageItemLength, false)
        stopSeeking()
        retry = setTimeout(seekAgain, RETRY_MS)
      },
      onContentSizeChange() {
        if (retry === undefined && Date.now() < settlesAt) seek(targetId)
      },
      onUserScroll: release,
      isSettled,
      isStill: () => retry === undefined && Date.now() - movedAt > STANDING_MS,
    },

    stop: stopSeeking,
  }
}

export type Scroller = ReturnType<typeof createScroller>
