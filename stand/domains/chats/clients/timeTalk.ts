/*
 * Answers sentences about when to meet and writes what is settled into talk.agreed, which later
 * calls read. Sentences are put in context first; then come questions whether the meeting stands,
 * cancellations, proposals and plain questions, in that order. Proposals go through settle, which
 * ends in a refusal, a reminder of what is agreed, or a consent. Undefined means that there is
 * nothing to answer here.
 */
import partition from 'lodash/partition'
import type {Order} from '../../board/order'
import {agreeOn, cancel, isAmong, isNews, isUsual, type NamedDay} from './agreement'
import {ASKS_FOR_HOUR, inContext} from './inContext'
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
  proposesTime,
  ruledOutIn,
  timeOf,
} from './meetingTime'
import type {Talk} from './talk'

const ASKS_TO_CONFIRM = /в силе|оста[её]тся|остаются|^\D*будете\?/i
const CANCELS = /болел|болею|не (?:смогу|получится|приеду|приду|выйдет)|отмен|(?:занятия|урока) не будет/i
const ASKS_FOR_NEXT = /перв(?:ое|ый)|ближайш|следующ|какого числа/i
/**
 * "Если" anywhere in the message makes the move a mere possibility, so nothing is cancelled for
 * it.
 */
const MOVES = /^(?!.*если).*перенес/is
/** "On Mondays and Wednesdays, the first lesson on the eleventh." */
const BEFORE_FIRST = /, (?=(?:а )?(?:начн|перв(?:ое|ый)))/i
const REFUSAL = 'Мне не подойдёт.'

/** The client needs one visit, or one lesson a week. */
const isForOneDay = ({specialty, schedule, title, description}: Order) =>
  (specialty.booking !== 'lessons' && !/раза в неделю/i.test(description)) ||
  /(?:один|[^\p{L}\d]) раз в неделю|^раз в неделю/iu.test(`${schedule?.text}. ${title}. ${description}`)

/** What a client says to the sentences of a message that may be about when to meet. */
export function answerOnTime(heard: string[], talk: Talk): string | undefined {
  const {order, agreed} = talk
  // Splitting comes before the context, so that usual days and a first lesson can be settled
  // separately below.
  const sentences = heard
    .flatMap(sentence => sentence.split(BEFORE_FIRST))
    .map(sentence => inContext(sentence, talk))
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
    // A choice without a day matches by its hour alone: with "в 18:00" agreed, "в 18:00 или в
    // 19:00?" only gets a reminder.
    const isSameDay = !day || (!!agreed.day && !isUsual(agreed.day) && isAmong(day, agreed.day))
    return isSameDay && (!hour || hour === agreed.hour)
  }

  /** Such as the first lesson, which leaves the usual days as they are. */
  function isForOneMeeting(day: NamedDay, proposal: string) {
    if (isUsual(day)) return false
    if (isAboutFirst(proposal) || MOVES.test(text) || agreed.isMoved) return true
    // An empty proposal yields a day only if the order itself fixes a date, or one hour on several
    // weekdays.
    if (!agreed.usual) return !!agreedIn(order, '').day
    return !isAmong(day, agreed.usual) || /давайте|лучше|можно|могу/i.test(proposal)
  }

  function settle(proposal: string) {
    const choices = choicesIn(proposal)
    if (choices.some(isAgreed)) return recall()
    // The first choice that suits wins. Looking through all offered days for a free one is left to
    // orders that need a single day.
    const choice =
      choices.find(choice => hasTime(order, choice)) ??
      (isForOneDay(order) ? firstCommonDay(order, proposal) : undefined)
    const offer = choice ?? proposal
    if (isOver(offer)) return 'Это время уже прошло.'
    if (!hasTime(order, offer)) return `${REFUSAL} ${timeOf(order)}`

    const named = namedIn(offer)
    const isSingle = !!named.day && isForOneMeeting(named.day, proposal)
    // The order's own days go into the agreement before agreeOn gets the single one.
    if (isSingle && !agreed.day) Object.assign(agreed, agreedIn(order, ''))
    const {day, hour} = isSingle ? named : agreedIn(order, offer)
    // Outside lessons, "по вторникам" comes down to the nearest Tuesday.
    if (day?.isEachWeek && order.specialty.booking !== 'lessons')
      Object.assign(day, {words: nextOf(day), isEachWeek: false})
    // Usual days named again without a new hour change nothing, so they are only confirmed.
    if (!isSingle && isAmong(day, agreed.usual) && (!hour || hour === agreed.usual?.hour)) return recall()
    if (day && (isSingle || isNews(day, hour, agreed))) agreeOn(day, agreed)
    else if (day && !hour) return recall()
    // If the order says "после 17:00" and the offer is "с 15:00", the hour becomes "в 17:00" and
    // is told back as the client's choice.
    const commonHour = hour && firstCommonHour(order, offer)
    agreed.hour = commonHour ?? hour ?? agreed.hour
    return consent(proposal, commonHour ?? choice)
  }

  /** `own` is what the client has chosen of a longer offer. */
  function consent(proposal: string, own?: string) {
    // Reads the agreement as settle has just updated it, so consent has to come last there.
    const asksForDay = isDayOpen(order, agreed) ? ' В какой день?' : ''
    const tellsHours = !agreed.hour && asksForHour(text) ? ` ${freeHours(order)}` : ''
    if (own) return `Давайте ${own}.${asksForDay || tellsHours}`
    if (!agreed.hour && isHourOpen(order, proposal))
      return `Да, подходит.${tellsHours || ` ${ASKS_FOR_HOUR}`}`
    return asksForDay ? `Да, подходит.${asksForDay}` : 'Да, это время подходит.'
  }

  const ruledOut = ruledOutIn(text)
  // Ruling out an hour cancels nothing, and ruling out a day does so only if that day is agreed
  // on.
  const isCancelled =
    !ruledOut.hour && (ruledOut.day ? isAmong(ruledOut.day, agreed.day) : CANCELS.test(text))
  // Has to precede the proposals: "Завтра в 10 в силе?" would pass for a new one.
  if ((agreed.day || agreed.hour) && ASKS_TO_CONFIRM.test(text)) return recall()
  const [ofFirst, ofUsual] = partition(sentences.filter(proposesTime), isAboutFirst).map(some =>
    some.join(' '),
  )
  // Cancelling comes before settle, or it would wipe out a time proposed in the same message. A
  // move that names a new time is left to settle.
  if (isCancelled || (MOVES.test(text) && !ofFirst && !ofUsual)) cancel(agreed)
  const usual = ofUsual && settle(ofUsual)
  // Usual days are settled first, and their refusal stands for the whole message, so no first
  // lesson is agreed on without them.
  if (ofFirst && !usual?.startsWith(REFUSAL)) return settle(ofFirst)
  if (usual) return usual
  if (CANCELS.test(text) || MOVES.test(text)) return 'Жаль. Предложите, пожалуйста, другое время.'
  if (asksForTime(text)) return recall()
  const unclear = sentences.find(isAboutTime)
  return unclear?.includes('?') ? 'Напишите, пожалуйста, день и час цифрами.' : undefined
}
