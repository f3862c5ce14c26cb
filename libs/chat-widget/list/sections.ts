import {type EnrichedMessage, getDateString} from '~/libs/chat-widget-core'

export interface DateSection {
  /** The day, as "YYYY-MM-DD" in the phone's own time. */
  key: string
  /** Newest first. */
  data: EnrichedMessage[]
}

/** The sections are made anew for each new message, and reading thousands of dates again would be most of that work. */
const dates = new WeakMap<EnrichedMessage, string>()

function dateOf(message: EnrichedMessage) {
  const date = dates.get(message) ?? getDateString(message.dateCreated)
  dates.set(message, date)
  return date
}

/** From messages that come oldest first, the days and the messages of each newest first, as the turned list wants. */
export function groupMessagesByDateForVirtualized(messages: EnrichedMessage[]): DateSection[] {
  const days = new Map<string, EnrichedMessage[]>()
  for (const message of messages) {
    const date = dateOf(message)
    const day = days.get(date)
    if (day) day.push(message)
    else days.set(date, [message])
  }
  return [...days].map(([date, day]) => ({key: date, data: day.reverse()})).reverse()
}

export function findMessageIndexByUnreadId(
  id: string,
  sections: readonly {data: readonly EnrichedMessage[]}[],
) {
  const isSought = (message: EnrichedMessage) => message._id === id
  const sectionIndex = sections.findLastIndex(({data}) => data.some(isSought))
  const messageIndex = sections[sectionIndex]?.data.findLastIndex(isSought)
  return messageIndex === undefined ? undefined : {sectionIndex, messageIndex}
}

type StartsGroup = (message: EnrichedMessage, neighbour: EnrichedMessage) => boolean

/** A group is a run of one author's messages within a day. */
export function placeInGroup(day: readonly EnrichedMessage[], index: number, startsGroup?: StartsGroup) {
  const message = day[index]
  const isApart = (neighbour?: EnrichedMessage) =>
    !message ||
    !neighbour ||
    neighbour.author._id !== message.author._id ||
    !!startsGroup?.(message, neighbour)
  return {isFirstInGroup: isApart(day[index + 1]), isLastInGroup: isApart(day[index - 1])}
}
