import partition from 'lodash/partition'
import type {Order} from '../../board/order'
import {inFigures} from './figures'
import {
  agreedIn,
  asksForHour,
  asksForTime,
  choicesIn,
  dayOf,
  firstCommonDay,
  firstCommonHour,
  freeHours,
  hasTime,
  isAboutFirst,
  isAboutTime,
  isDayOpen,
  isHourOpen,
  isOver,
  namedIn,
  nextOf,
  onDayOf,
  proposesTime,
  ruledOutIn,
  timeOf,
} from './meetingTime'
import {type Agreement, isUsual, type NamedDay, type Talk} from './talk'

const ASKS_TO_CONFIRM = /в силе|оста[её]тся|остаются|^\D*будете\?/i
const CANCELS = /болел|болею|не (?:смогу|получится|приеду|приду|выйдет)|отмен|(?:занятия|урока) не будет/i
const ASKS_FOR_NEXT = /перв(?:ое|ый)|ближайш|следующ|какого числа/i
const MOVES = /^(?!.*если).*перенес/is
const SAME_HOUR = /(?:в )?(?:то|это) же время|время то же|как обычно/giu
const REFUSAL = 'Мне не подойдёт.'
const ASKED_FOR_HOUR = 'Во сколько?'
const BARE_HOUR = /^(?=\d{1,2}\D*$)/
const LAST_HOUR = /(?<!\p{L})в \d{1,2}(?=[.!?]*$)/iu

const LATER = /на (полчаса|час|[2-4] часа) (позже|раньше|попозже|пораньше)/giu

/** "An hour later" than what was agreed on. */
function shift(hour: string | undefined, [words, by = '', way = '']: string[]) {
  const [, hours, minutes] = /(\d+):(\d+)/.exec(hour ?? '') ?? []
  if (!hours) return words ?? ''
  const byMinutes = by === 'полчаса' ? 30 : 60 * (Number.parseInt(by, 10) || 1)
  const sum = Number(hours) * 60 + Number(minutes) + (/позже/.test(way) ? byMinutes : -byMinutes)
  return `в ${Math.floor(sum / 60)}:${String(sum % 60).padStart(2, '0')}`
}

/** The client needs one visit, or one lesson a week. */
const isForOneDay = ({specialty, schedule, title, description}: Order) =>
  (specialty.booking !== 'lessons' && !/раза в неделю/i.test(description)) ||
  /(?:один|[^\p{L}\d]) раз в неделю|^раз в неделю/iu.test(`${schedule?.text}. ${title}. ${description}`)

const isAmong = (day?: NamedDay, known?: NamedDay) => !!day?.dates.every(date => known?.dates.includes(date))

/** The meeting that was agreed on goes, and usual days stay. */
function cancel(agreed: Agreement) {
  const {day, hour, usual} = agreed
  agreed.isMoved = true
  agreed.earlierHour = hour ?? agreed.earlierHour
  if (day && !isUsual(day)) Object.assign(agreed, {day: usual, hour: usual?.hour, usual: undefined})
}

/** What a client says to the sentences of a message that may be about when to meet. */
export function answerOnTime(heard: string[], {order, agreed, said}: Talk): string | undefined {
  const isHourAsked = said.at(-1)?.includes(ASKED_FOR_HOUR)
  const isInEvening = /вечером|(?:1[7-9]|2\d):/.test(agreed.hour ?? '')
  const sentences = heard
    .map(sentence => onDayOf(order, inFigures(sentence)))
    .map(sentence => sentence.replace(LATER, (...match) => shift(agreed.hour, match)))
    .map(sentence => sentence.replace(SAME_HOUR, words => agreed.hour ?? agreed.earlierHour ?? words))
    .map(sentence => (isHourAsked ? sentence.replace(BARE_HOUR, 'в ') : sentence))
    .map(sentence =>
      isInEvening && !/утр/i.test(sentence) ? sentence.replace(LAST_HOUR, '$& вечера') : sentence,
    )
  const text = sentences.join(' ')

  function recall() {
    if (!agreed.day && !agreed.hour) return timeOf(order)
    if (!agreed.hour && asksForHour(text)) return freeHours(order)
    if (isDayOpen(order, agreed)) return `Договорились: ${agreed.hour}. День ещё не выбрали.`
    const isNextOfSeveral = agreed.day && isUsual(agreed.day) && ASKS_FOR_NEXT.test(text)
    const day = agreed.day && isNextOfSeveral ? nextOf(agreed.day) : (agreed.day?.words ?? dayOf(order))
    const usual = isNextOfSeveral ? {...agreed.day, hour: agreed.hour} : agreed.usual
    const words = (...parts: (string | undefined)[]) => parts.filter(Boolean).join(', ')
    const later = usual ? ` Дальше: ${words(usual.words, usual.hour)}.` : ''
    return `По времени как договорились: ${words(day, agreed.hour)}.${later}`
  }

  function isAgreed(choice: string) {
    const {day, hour} = namedIn(choice)
    const isSameDay = !day || (!!agreed.day && !isUsual(agreed.day) && isAmong(day, agreed.day))
    return isSameDay && (!hour || hour === agreed.hour)
  }

  function settle(proposal: string) {
    const choices = choicesIn(proposal)
    if (choices.some(isAgreed)) return recall()
    const choice =
      choices.find(choice => hasTime(order, choice)) ??
      (isForOneDay(order) ? firstCommonDay(order, proposal) : undefined)
    const named = choice ?? proposal
    if (isOver(named)) return 'Это время уже прошло.'
    if (!hasTime(order, named)) return `${REFUSAL} ${timeOf(order)}`

    const {day: namedDay} = namedIn(named)
    const isOneOfUsual = isAmong(namedDay, agreed.usual ?? agreedIn(order, '').day)
    const isAboutOne =
      isAboutFirst(proposal) ||
      MOVES.test(text) ||
      !!agreed.isMoved ||
      (agreed.usual ? !isOneOfUsual || /давайте|лучше/i.test(proposal) : isOneOfUsual && !agreed.day)
    const isSingle = isAboutOne && !!namedDay && !isUsual(namedDay)
    if (isSingle && !agreed.day) Object.assign(agreed, agreedIn(order, ''))
    const {day, hour} = isSingle ? namedIn(named) : agreedIn(order, named)
    if (day?.isEachWeek && order.specialty.booking !== 'lessons')
      Object.assign(day, {words: nextOf(day), isEachWeek: false})
    if (!isSingle && isAmong(day, agreed.usual) && (!hour || hour === agreed.usual?.hour)) return recall()
    const isOtherDay = !isAmong(day, agreed.day)
    const hasOtherHour = !!hour && hour !== agreed.hour && day?.dates.length !== agreed.day?.dates.length
    const hasFewerDays = !!day && isUsual(day) && day.words !== agreed.day?.words
    if (day && (isSingle || isOtherDay || hasOtherHour || hasFewerDays)) {
      // One day after several is the first lesson, or one that is moved.
      if (isUsual(day)) agreed.usual = undefined
      else if (agreed.day && isUsual(agreed.day)) agreed.usual = {...agreed.day, hour: agreed.hour}
      if (agreed.day && isOtherDay) {
        agreed.earlierHour = agreed.hour
        agreed.hour = undefined
      }
      agreed.day = day
      agreed.isMoved = false
    } else if (day && !hour) return recall()
    const common = hour && firstCommonHour(order, named)
    agreed.hour = common ?? hour ?? agreed.hour

    const asksForDay = isDayOpen(order, agreed) ? ' В какой день?' : ''
    const tellsHours = !agreed.hour && asksForHour(text) ? ` ${freeHours(order)}` : ''
    if (common) return `Давайте ${common}.${asksForDay}`
    if (choice) return `Давайте ${choice}.${asksForDay || tellsHours}`
    if (!agreed.hour && isHourOpen(order, proposal))
      return `Да, подходит. ${asksForHour(text) ? freeHours(order) : ASKED_FOR_HOUR}`
    return asksForDay ? `Да, подходит.${asksForDay}` : 'Да, это время подходит.'
  }

  const ruledOut = ruledOutIn(text)
  const isCancelled =
    !ruledOut.hour && (ruledOut.day ? isAmong(ruledOut.day, agreed.day) : CANCELS.test(text))
  if ((agreed.day || agreed.hour) && ASKS_TO_CONFIRM.test(text)) return recall()
  const [ofFirst, ofUsual] = partition(sentences.filter(proposesTime), isAboutFirst).map(some =>
    some.join(' '),
  )
  if (isCancelled || (MOVES.test(text) && !ofFirst && !ofUsual)) cancel(agreed)
  const usual = ofUsual && settle(ofUsual)
  if (ofFirst && !usual?.startsWith(REFUSAL)) return settle(ofFirst)
  if (usual) return usual
  if (CANCELS.test(text) || MOVES.test(text)) return 'Жаль. Предложите, пожалуйста, другое время.'
  if (asksForTime(text)) return recall()
  const unclear = sentences.find(isAboutTime)
  return unclear?.includes('?') ? 'Напишите, пожалуйста, день и час цифрами.' : undefined
}
