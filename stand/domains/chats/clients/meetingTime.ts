import range from 'lodash/range'
import uniq from 'lodash/uniq'
import uniqBy from 'lodash/uniqBy'
import {DAY as DAY_MS, dayAndMonth} from '../../../dates'
import type {Order} from '../../board/order'
import {isToBeDiscussed} from '../../board/orders/schedules'
import {scheduleText} from '../../board/scheduleText'
import type {Agreement, NamedDay} from './agreement'
import {MONTHS} from './figures'

// How a client of an order talks about when to meet.

/** As `Date` counts them. */
const WEEKDAYS = ['воскресень', 'понедельник', 'вторник', 'сред(?:[ауы]|ам)', 'четверг', 'пятниц', 'суббот']
const NEAR_DAYS = ['сегодня', 'завтра', 'послезавтра']

const DAY = new RegExp(
  `(?<!\\p{L})(?:(?:${NEAR_DAYS.join('|')})(?!\\p{L})|(?:(?:во?|на|по) )?(?:${WEEKDAYS.join('|')}|выходны|будн)\\p{L}*|(\\d{1,2}) (${MONTHS.join('|')}))`,
  'giu',
)
/** Without a preposition "5 часов" and "2 дня" are how long something takes. */
const HOUR =
  /(?<![\p{L}\d.:-])(?:(?:(?:в|к|с|до|после) )?\d{1,2}(?::\d\d|[.-](?:00|15|30|45)(?!\d)|(?: час\p{L}*)? (?:утра|вечера))|(?:в|к|с|до|после) \d{1,2}(?:(?: час\p{L}*| дня)+|(?=[.,?!;]|\s*$| (?:до|или|нормально|удобно|хорошо|можно|подойд|устро|буд|смо|при|жд|за|не))))/giu

/** Hours between which a meeting may begin. */
interface Span {
  from: number
  to: number
  words: string
}

const span = (words: string, from: number, to: number): Span => ({words, from, to})
const PARTS_OF_DAY = [
  span('утром', 6, 12),
  span('с утра', 6, 12),
  span('в первой половине дня', 6, 13),
  span('до обеда', 6, 13),
  span('в обед', 12, 14),
  span('днём', 12, 17),
  span('после обеда', 13, 18),
  span('вечером', 18, 23),
]

const weekday = new Intl.DateTimeFormat('ru', {weekday: 'long'})
const weekdayAndDate = new Intl.DateTimeFormat('ru', {weekday: 'long', day: 'numeric', month: 'long'})

const list = new Intl.ListFormat('ru')

const inDays = (days: number) => new Date(Date.now() + days * DAY_MS)

const NEXT_WEEK = 'следующая неделя'
const AFTER_HOLIDAYS = 'после праздников'

/** In how many days that begins of which a text speaks. On a Monday, "on Monday" isn't today. */
function beginningIn(text: string) {
  const today = inDays(0)
  const isNextWeek = /следующ\p{L}+ (?:недел|понед|втор|сред|четв|пятн|субб|воскр)/iu.test(text)
  if (isNextWeek) return {name: NEXT_WEEK, first: (8 - today.getDay()) % 7 || 7}
  if (!/после (?:\p{L}+ )?праздников/iu.test(text)) return {first: 1}
  const workday = new Date(today.getFullYear() + (today.getMonth() > 0 ? 1 : 0), 0, 9)
  return {name: AFTER_HOLIDAYS, first: Math.max(1, Math.ceil((workday.getTime() - today.getTime()) / DAY_MS))}
}

function datesOf([name, day, month]: RegExpExecArray, first: number) {
  if (month) {
    const date = new Date(inDays(0).getFullYear(), MONTHS.indexOf(month.toLowerCase()), Number(day))
    if (date < inDays(-1)) date.setFullYear(date.getFullYear() + 1)
    return [date]
  }
  const nearDay = NEAR_DAYS.indexOf(name.toLowerCase())
  if (nearDay >= 0) return [inDays(nearDay)]
  const weekdays = weekdaysOf(name)
  return range(first, first + 7)
    .map(inDays)
    .filter(date => weekdays.includes(date.getDay()))
}

/** "К 7 вечера" is told as "к 19:00". */
function readHour([words]: RegExpExecArray, isEvening: boolean): Span {
  const [, before = 'в', digits, minutes = '00'] = /^(?:(\p{L}+) )?(\d+)(?:\D(\d\d))?/u.exec(words) ?? []
  const hour = Number(digits)
  const isAfternoon =
    hour < 12 &&
    ((isEvening && !words.includes(':')) || /дня|вечера/i.test(words) || (hour < 8 && !/утра/i.test(words)))
  const inDay = isAfternoon ? hour + 12 : hour
  const preposition = before.toLowerCase()
  return span(
    `${preposition} ${inDay}:${minutes}`,
    preposition === 'до' ? 0 : inDay,
    /^(?:с|после)$/.test(preposition) ? 23 : inDay,
  )
}

/** "С 18:00" and "до 19:00" is one lesson. */
function joinSpans(spans: Span[], next: Span) {
  const last = spans.at(-1)
  if (!last || !next.words.startsWith('до ')) return [...spans, next]
  return [...spans.slice(0, -1), span(`${last.words} ${next.words}`, last.from, next.to)]
}

/**
 * "Не во вторник, а в среду", "вместо среды", "со среды на пятницу", "перенесём занятие в среду на пятницу", "урок в среду
 * перенесём на пятницу", "раз в два дня".
 */
const REPLACED =
  /(?<!\p{L})(?:не (?:(?:во? |на )[\p{L}\d:]+|завтра|сегодня|послезавтра|\d[\d:]*)(?: в \d[\d:]*)?,? а |а не (?:во? |на )?[\p{L}\d:]+|вместо [\p{L}\d:]+|без выходных|перенес\p{L}*(?: [\p{L}\d:]+){1,5}?(?= на )|\p{L}+ перенес\p{L}*(?= на )|со? [\p{L}\d:]+(?= на )|раз в [\p{L}\d]+ дня)/giu

const RULES_OUT =
  /(?<!\p{L})не (?:могу|смогу|получ|успе|выйд|при[де]|работаю)|кроме|отмен|(?:занятия|урока) не будет|никак|занят[аы]?(?!\p{L})/iu

const partsOf = (text: string) => text.replace(REPLACED, ' ').split(/(?<=[.!?,;\n])\s/)

/** What the last of them leads to is meant: "I'm free at two, and will be with you at three". */
const MEANS = /.*(?<!\p{L})(?:могу|смогу|давайте|буду|приеду|приду|подъеду|начн\p{L}+|лучше)(?!\p{L})(.*)/isu

/** The days and hours that a text names for the meeting, without those that it rules out. */
function timesIn(text: string) {
  const named = partsOf(text)
    .filter(part => !RULES_OUT.test(part))
    .join(' ')
  const [all, meant] = [timesOf(named), timesOf(MEANS.exec(named)?.[1] ?? '')]
  return {
    days: meant.days.length > 0 ? meant.days : all.days,
    hours: meant.hours.length > 0 ? meant.hours : all.hours,
  }
}

function timesOf(text: string) {
  const beginning = beginningIn(text)
  // "In the evening, at eight".
  const isLate = new Date().getHours() >= 12 && /сегодня/i.test(text)
  const isEvening = (isLate || /вечером/i.test(text)) && !/утр/i.test(text)
  const hours = [...text.matchAll(HOUR)].map(found => readHour(found, isEvening)).reduce(joinSpans, [])
  const days = [...text.matchAll(DAY)].map(found => ({
    name: found[0],
    isDated: !!found[2] || NEAR_DAYS.includes(found[0].toLowerCase()),
    dates: datesOf(found, beginning.first),
  }))
  // "On Monday, 4 January" is one day, and "in the evening, at seven" one hour.
  const dated = days.filter(({isDated}) => isDated)
  const {name, first} = beginning
  if (days.length === 0 && name) days.push({name, isDated: false, dates: range(first, first + 7).map(inDays)})
  return {
    days: dated.length > 0 ? dated : days,
    hours: hours.length > 0 ? hours : PARTS_OF_DAY.filter(({words}) => text.toLowerCase().includes(words)),
  }
}

const PROPOSES =
  /\?|могу|смогу|сделаю|буд(?:у|ет)|при(?:еду|ду)|подъеду|давайте|предлагаю|подойд|подход|удобно|устро|можно|получится|нач(?:н|ать)|готов|свобод|запи[сш]|перенес|только|следующ|перв(?:ое|ый) (?:занят|урок|выезд|визит)|тогда|лучше|позже|раньше/i
const ASKS_FOR_TIME =
  /(?<!\p{L})(?:как\S+ (?:дни|дням|день|время|времени)|день(?:,| и) (?:время|час)|напомните (?:\p{L}+ )?(?:время|день|дату|час)(?!\p{L})|когда (?:\p{L}+ ){0,3}(?:меня|жд\p{L}+|вам|(?<!у )вас|мне|мы|нам|я|можно|удобно|лучше|хотите|сможете|при\p{L}+|подъе\p{L}+|нач\p{L}+|встре\p{L}+|урок|занятие)|во сколько(?! \p{L}+[аяую]т(?!\p{L}))|какого числа|(?:на )?когда договор\p{L}+|на какое число|договорились на(?! \d)|договаривались(?! на \d))/iu

/** Asks for it in place of naming it. "When did it break?" is another question. */
export const asksForTime = (text: string) => ASKS_FOR_TIME.test(text)

/** Names a time in words that aren't understood. */
export const isAboutTime = (text: string) =>
  /(?<!\p{L})(?:(?<!сколько )часов|час[уа]м?|утра|вечера|числа|(?:январ|феврал|апрел|июн|июл|сентябр|октябр|ноябр|декабр)я|марта|мая|августа)(?!\p{L})|перенес|пораньше|попозже/iu.test(
    text,
  )

const ASKS_FOR_HOUR = /во сколько(?! \p{L}+[аяую]т(?!\p{L}))|как\S+ (?:время|час)/iu

export const asksForHour = (text: string) => ASKS_FOR_HOUR.test(text)

/** "Your test is on Thursday?" and "I'll send it tomorrow" name a day for something else. */
const IS_ABOUT_ELSE =
  /контрольн|экзамен|шл[юёеи]|отправл|привез|напи[шс]|позвон|напомню|заеду|куплю|законч|(?<!\p{L})дома/iu
const IS_ABOUT_MEETING = /могу|давайте|буду|при(?:еду|ду)|начн|удобн|подойд|перенес/i

/** "Tomorrow at ten" is a proposal as it stands, "We did fractions today" is none. */
export function proposesTime(text: string) {
  const {days, hours} = timesIn(text)
  if (!hours.length && (!days.length || asksForHour(text))) return false
  if (IS_ABOUT_ELSE.test(text) && !IS_ABOUT_MEETING.test(text)) return false
  const otherWords =
    text
      .replace(DAY, '')
      .replace(HOUR, '')
      .match(/\p{L}{3,}/gu) ?? []
  return PROPOSES.test(text) || (days.length > 0 && hours.length > 0) || otherWords.length < 2
}

/** Of "on Monday or on Friday?" and of "tomorrow at ten or at noon?" both. */
export function choicesIn(text: string) {
  const {days, hours} = timesIn(text)
  const onlyDay = days.length === 1 ? days[0]?.name.toLowerCase() : ''
  const onlyHour = hours.length === 1 && /\d/.test(hours[0]?.words ?? '') ? hours[0]?.words : ''
  const choices = text.split(/ или /i).flatMap(part => {
    const times = timesIn(part)
    const [day, hour] = [times.days[0]?.name.toLowerCase(), times.hours[0]?.words]
    return day || hour ? [day ?? onlyDay, hour ?? onlyHour].filter(Boolean).join(' ') : []
  })
  return choices.length > 1 ? choices : []
}

/** Of several days on which the specialist is free, the first that suits a client who needs him once. */
export function firstCommonDay(order: Order, proposal: string) {
  const {days, hours} = timesIn(proposal)
  const dates = days.flatMap(day => day.dates).sort((one, other) => one.getTime() - other.getTime())
  const date = dates.length > 1 && dates.find(date => isFreeOn(order, date))
  if (!date) return
  const day = weekdayAndDate.format(date).replace(/а(?=,)/, 'у')
  return [`${day.startsWith('вт') ? 'во' : 'в'} ${day}`, ...hours.slice(0, 1).map(({words}) => words)].join(
    ', ',
  )
}

/** Such a meeting leaves the usual days as they are. */
export const isAboutFirst = (text: string) =>
  /перв(?:ое|ый|ую)(?!\p{L})|следующ\p{L}+ (?:урок|занят|раз)|нач(?:н|ать|ин)/iu.test(text)

/** What a proposal names, in the words in which the client comes back to it. */
export const namedIn = (text: string) => named(timesIn(text))

/** What a text says won't do. */
export const ruledOutIn = (text: string) =>
  named(
    timesOf(
      partsOf(text)
        .filter(part => RULES_OUT.test(part))
        .join(' '),
    ),
  )

function named({days, hours}: ReturnType<typeof timesOf>): {day?: NamedDay; hour?: string} {
  const dates = uniqBy(
    days.flatMap(day => day.dates),
    date => date.toDateString(),
  )
  const said = days.map(({name}) => name).join(' ')
  const group = [NEXT_WEEK, AFTER_HOLIDAYS, 'выходные', 'будни'].find(words =>
    said.includes(words.slice(0, 4)),
  )
  const format = dates.length > 1 ? weekday : weekdayAndDate
  const isEachWeek = dates.length === 1 && /^по .*м$/i.test(said)
  const words = isEachWeek ? said.toLowerCase() : group || list.format(dates.map(date => format.format(date)))
  const day = days.length > 0 ? {words, dates: dates.map(date => date.toDateString()), isEachWeek} : undefined
  return {day, hour: uniq(hours.map(({words}) => words)).join(' и ') || undefined}
}

/** Only where the order names it. */
export const dayOf = ({schedule}: Order) =>
  schedule?.day ? weekdayAndDate.format(schedule.day * 1000) : namedIn(schedule?.text ?? '').day?.words

/** What the order says of it. */
export function timeOf(order: Order) {
  const {schedule, description} = order
  const text = scheduleText(schedule, Date.now() / 1000)
  const habits = habitsOf(order).trim()
  if (!text && (weekdaysOf(habits).length > 0 || /утр|вечер|обед/i.test(habits)))
    return `По времени как в заказе: «${habits}».`
  // "До десяти вечера" may be when the work is done, or how long a child sits over his lessons.
  if (!text && /утр|вечер|ноч|обед/i.test(description))
    return 'Если в заказе не сказано другое, подстроюсь под вас. Предложите день и время.'
  return !text || isToBeDiscussed(text)
    ? 'Подстроюсь под вас. Предложите день и время.'
    : `По времени как в заказе: ${text}.`
}

export function weekdaysOf(text: string) {
  if (/выходны/i.test(text)) return [0, 6]
  if (/будн/i.test(text)) return range(1, 6)
  return range(7).filter(day => new RegExp(`(?<!\\p{L})${WEEKDAYS[day]}`, 'iu').test(text))
}

/** Between which the client has time. */
function hoursOf(schedule: string): [from: number, to: number] {
  const [, at] = /, (\d+):\d\d$/.exec(schedule) ?? []
  if (at) return [Number(at), Number(at)]
  const [, from = /вечер/i.test(schedule) ? 17 : /после обеда/i.test(schedule) ? 13 : 0] =
    /(?:с|после) (\d+):\d\d/.exec(schedule) ?? []
  const isBeforeNoon = /в первой половине|до обеда/.test(schedule)
  const [, to = isBeforeNoon ? 13 : 23] = /(?:до|к) (\d+):\d\d/.exec(schedule) ?? []
  return [Number(from), Number(to)]
}

/** What a proposal that suits the order settles. Who has lessons at fixed hours speaks of all of them. */
export function agreedIn({schedule}: Order, proposal: string) {
  if (schedule?.day)
    return {...namedIn(dayAndMonth.format(schedule.day * 1000)), hour: namedIn(proposal).hour}
  const text = schedule?.text ?? ''
  const [from, to] = hoursOf(text)
  return namedIn(from === to && weekdaysOf(text).length > 1 ? text : proposal)
}

/** What the order says of days and hours. "До десяти вечера" alone may be how long a child sits over his lessons. */
const habitsOf = ({schedule, description}: Order) =>
  schedule?.text ??
  description.split('.').find(sentence => weekdaysOf(sentence).length > 0 || /в неделю/i.test(sentence)) ??
  ''

function isFreeOn(order: Order, date: Date) {
  const {day} = order.schedule ?? {}
  const weekdays = weekdaysOf(habitsOf(order))
  return day
    ? new Date(day * 1000).toDateString() === date.toDateString()
    : weekdays.length === 0 || weekdays.includes(date.getDay())
}

/** The client keeps to the days and the hours of the order. */
export function hasTime(order: Order, proposal: string) {
  const {days, hours} = timesIn(proposal)
  const [from, to] = hoursOf(habitsOf(order))
  return (
    days.every(({dates}) => dates.some(date => isFreeOn(order, date))) &&
    hours.every(free => free.from <= to && free.to >= from)
  )
}

/** "On weekdays" and "on Tuesday" mean the day that the order names, where it is one. */
export function onDayOf({schedule}: Order, text: string) {
  if (!schedule?.day || /следующ/i.test(text)) return text
  const day = new Date(schedule.day * 1000)
  const isMeant = (name: string) => weekdaysOf(name).includes(day.getDay())
  return text.replace(DAY, name => (isMeant(name) ? dayAndMonth.format(day) : name))
}

/** "Today at ten", written in the evening. */
export function isOver(proposal: string) {
  const {days, hours} = timesIn(proposal)
  const now = new Date()
  const isToday =
    days.length > 0 &&
    days.every(({dates}) => dates.every(date => date.toDateString() === now.toDateString()))
  return isToday && hours.length > 0 && hours.every(({to}) => to <= now.getHours())
}

/** Where the specialist is free earlier than the client, the hour from which both are. */
export function firstCommonHour(order: Order, proposal: string) {
  const [hour] = timesIn(proposal).hours
  const [from, to] = hoursOf(habitsOf(order))
  return hour && hour.from < from && from !== to ? `в ${from}:00` : undefined
}

/** Of several days the next one. */
export const nextOf = ({dates}: NamedDay) =>
  weekdayAndDate.format(Math.min(...dates.map(date => Date.parse(date))))

/** The client knows the day by now, and not yet when to expect the specialist. */
export function isHourOpen({schedule}: Order, proposal: string) {
  const {days, hours} = timesIn(proposal)
  const [from, to] = hoursOf(schedule?.text ?? '')
  return days.length > 0 && hours.length === 0 && from !== to && !/через |сейчас/i.test(proposal)
}

/** Nothing says yet on which day the hour is meant. */
export function isDayOpen(order: Order, {day}: Agreement) {
  const habits = habitsOf(order)
  return !day && !order.schedule?.day && (weekdaysOf(habits).length === 0 || /выходны|будн/i.test(habits))
}

/** What the client says to a specialist who leaves the hour to him. */
export const freeHours = (order: Order) =>
  hoursOf(order.schedule?.text ?? '').join() === '0,23' ? 'Час выберите сами, я подстроюсь.' : timeOf(order)
