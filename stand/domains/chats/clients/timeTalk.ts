import {
  agreedIn,
  asksForHour,
  asksForTime,
  choicesIn,
  dayOf,
  freeHours,
  hasTime,
  isAboutFirst,
  isAboutTime,
  isDayOpen,
  isHourOpen,
  namedIn,
  proposesTime,
  timeOf,
} from './meetingTime'
import type {NamedDay, Talk} from './talk'

const ASKS_TO_CONFIRM = /в силе|будете\?/i
const PUTS_OFF = /болел|болею|перенес|не (?:смогу|получится|приеду)/i

/** What a client says to the sentences of a message that may be about when to meet. */
export function answerOnTime(sentences: string[], {order, agreed}: Talk): string | undefined {
  const text = sentences.join(' ')

  function recall() {
    if (!agreed.day && !agreed.hour) return timeOf(order)
    if (!agreed.hour && asksForHour(text)) return freeHours(order)
    if (isDayOpen(order, agreed)) return `Договорились: ${agreed.hour}. День ещё не выбрали.`
    const day = agreed.day?.words ?? dayOf(order)
    const words = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ')
    const later = agreed.usual ? ` Дальше: ${words(agreed.usual.words, agreed.usual.hour)}.` : ''
    return `По времени как договорились: ${words(day, agreed.hour)}.${later}`
  }

  const isAmong = (day?: NamedDay, known?: NamedDay) =>
    !!day?.dates.every(date => known?.dates.includes(date))

  function isAgreed(choice: string) {
    const {day, hour} = namedIn(choice)
    const isSameDay = !day || (agreed.day?.dates.length === 1 && isAmong(day, agreed.day))
    return isSameDay && (!hour || hour === agreed.hour)
  }

  function settle(proposal: string) {
    const choices = choicesIn(proposal)
    if (choices.some(isAgreed)) return recall()
    const choice = choices.find(choice => hasTime(order, choice))
    const named = choice ?? proposal
    if (!hasTime(order, named)) return `Мне не подойдёт. ${timeOf(order)}`
    const isFirst = isAboutFirst(proposal) && namedIn(named).day?.dates.length === 1
    if (isFirst && !agreed.day) Object.assign(agreed, agreedIn(order, ''))
    const {day, hour} = isFirst ? namedIn(named) : agreedIn(order, named)
    if (!isFirst && isAmong(day, agreed.usual) && (!hour || hour === agreed.usual?.hour)) return recall()
    const isOtherDay = !isAmong(day, agreed.day)
    const hasOtherHour = !!hour && hour !== agreed.hour && day?.dates.length !== agreed.day?.dates.length
    if (day && (isFirst || isOtherDay || hasOtherHour)) {
      // One day after several is the first lesson, or one that is moved.
      if (day.dates.length > 1) agreed.usual = undefined
      else if (agreed.day && agreed.day.dates.length > 1) agreed.usual = {...agreed.day, hour: agreed.hour}
      if (agreed.day && isOtherDay && !/то же время|как обычно/i.test(named)) agreed.hour = undefined
      agreed.day = day
    } else if (day && !hour) return recall()
    agreed.hour = hour ?? agreed.hour
    const asksForDay = isDayOpen(order, agreed) ? ' В какой день?' : ''
    const tellsHours = !agreed.hour && asksForHour(text) ? ` ${freeHours(order)}` : ''
    if (choice) return `Давайте ${choice}.${asksForDay || tellsHours}`
    if (!agreed.hour && isHourOpen(order, proposal))
      return `Да, подходит. ${asksForHour(text) ? freeHours(order) : 'Во сколько?'}`
    return asksForDay ? `Да, подходит.${asksForDay}` : 'Да, это время подходит.'
  }

  if ((agreed.day || agreed.hour) && ASKS_TO_CONFIRM.test(text) && !/\d/.test(text)) return recall()
  const proposal = sentences.filter(proposesTime).join(' ')
  if (proposal) return settle(proposal)
  if (PUTS_OFF.test(text)) return 'Жаль. Предложите, пожалуйста, другое время.'
  if (asksForTime(text)) return recall()
  const unclear = sentences.find(isAboutTime)
  return unclear?.includes('?') ? 'Напишите, пожалуйста, день и час цифрами.' : undefined
}
