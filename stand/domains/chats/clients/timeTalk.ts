import type {Draft, Message} from '../chat'
import {
  asksForHour,
  asksForTime,
  chooseDay,
  freeHours,
  hasTime,
  isHourOpen,
  isSameDay,
  proposesTime,
  timeOf,
} from './meetingTime'
import type {Talk} from './talk'

const ASKS_TO_CONFIRM = /в силе|будете\?/i
const PUTS_OFF = /болел|болею|перенес|не (?:смогу|получится|приеду)/i

/** What a client says to the sentences of a message that may be about when to meet. */
export function answerOnTime(
  id: Message['id'],
  sentences: string[],
  {order, agreed}: Talk,
): Draft | undefined {
  const text = sentences.join(' ')

  function recall(): Draft {
    if (!agreed.time) return {text: timeOf(order)}
    if ('day' in agreed.time) return {text: `По времени как договорились: ${agreed.time.day}.`}
    if (isHourOpen(order, agreed.time.text) && asksForHour(text)) return {text: freeHours(order)}
    return {text: 'По времени как договорились.', replyToId: agreed.time.messageId}
  }

  function settle(proposal: string): Draft {
    const day = chooseDay(order, proposal)
    if (day) {
      agreed.time = {day}
      return {text: `Давайте ${day}.`}
    }
    if (!hasTime(order, proposal)) return {text: `Мне не подойдёт. ${timeOf(order)}`}
    if (agreed.time && 'text' in agreed.time && isSameDay(agreed.time.text, proposal)) return recall()
    agreed.time = {messageId: id, text: proposal}
    if (!isHourOpen(order, proposal)) return {text: 'Да, это время подходит.'}
    return {text: `Да, подходит. ${asksForHour(text) ? freeHours(order) : 'Во сколько?'}`}
  }

  if (agreed.time && ASKS_TO_CONFIRM.test(text) && !/\d/.test(text)) return recall()
  const proposal = sentences.filter(proposesTime).join(' ')
  if (proposal) return settle(proposal)
  if (PUTS_OFF.test(text)) return {text: 'Жаль. Предложите, пожалуйста, другой день.'}
  return asksForTime(text) ? recall() : undefined
}
