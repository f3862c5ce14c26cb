import type {Order} from '../board/order'
import {isToBeDiscussed} from '../board/orders/schedules'
import {scheduleText} from '../board/scheduleText'

// How a client of an order talks about when to meet.

export interface Said {
  isByClient: boolean
  text: string
  at: number
}

const DAY =
  /(?:послезавтра|завтра|сегодня|(?:во?|на) (?:понедельник|вторник|среду|четверг|пятницу|субботу|воскресенье)|по (?:понедельникам|вторникам|средам|четвергам|пятницам|субботам|воскресеньям)|\d{1,2} (?:января|февраля|марта|апреля|мая|июня|июля|августа|сентября|октября|ноября|декабря))(?:,? (?:(?:в|к|после|до|с) \d{1,2}(?::\d\d)?(?: (?:утра|дня|вечера|часов))?|утром|днём|вечером))?/i
const WEEKDAYS = ['воскресенье', 'понедельник', 'вторник', 'среду', 'четверг', 'пятницу', 'субботу']
const HOUR = /(?<!\p{L})(?:в|к|после) \d{1,2}(?::\d\d| (?:утра|дня|вечера|час))/iu
const ASKS_FOR_TIME =
  /(?<!\p{L})(?:как\S+ дни|когда (?:вам|мне|я|можно|при|нач|за)|во сколько|как\S+ (?:время|времени|день)|по времени|договорились на|договаривались)/iu

const namesTime = (text: string) => DAY.test(text) || HOUR.test(text)

/** "Is ten convenient?" proposes a time, "What is convenient?" asks for it. */
export const asksForTime = (text: string) =>
  ASKS_FOR_TIME.test(text) || (/удобно/i.test(text) && !namesTime(text))

/** The first that is named. The hour may stand before the day. */
export function timeIn(text: string) {
  const [day, hour] = [DAY, HOUR].map(time =>
    time.exec(text)?.[0].toLowerCase().replace('на вторник', 'во вторник').replace(/^на /, 'в '),
  )
  return day && hour && !day.includes(hour) && !/\d/.test(day) ? `${day} ${hour}` : (day ?? hour)
}

export const isTime = (sentence: string) =>
  namesTime(sentence) && !asksForTime(sentence) && !/не (?:могу|смогу|получ)/i.test(sentence)

export const sentencesOf = (text: string) => text.trim().split(/(?<=[.!?\n])\s+/)

/** What the two have agreed on, or else what the order says. */
export function timeOf(order: Order, said: Said[] = []) {
  const agreed = said
    .flatMap(({isByClient, text, at}) =>
      isByClient ? [] : sentencesOf(text).map(sentence => ({sentence, at})),
    )
    .findLast(({sentence}) => isTime(sentence) && hasTime(order, sentence))
  // "Tomorrow" is another day by the next morning.
  if (agreed && new Date(agreed.at).toDateString() !== new Date().toDateString())
    return 'Как договорились, всё в силе.'
  const time = agreed && timeIn(agreed.sentence)
  if (time) return `Как договорились: ${time}${/\d|утром|днём|вечером/.test(time) ? '' : ', в любое время'}.`
  const text = scheduleText(order.schedule, Date.now() / 1000) ?? DAY.exec(order.description)?.[0]
  return !text || isToBeDiscussed(text)
    ? 'Подстроюсь под вас. Предложите день и время.'
    : `Как в заказе: ${text}.`
}

/** Hours of the day between which the client has time. */
function hoursOf(schedule: string): [from: number, to: number] {
  const [, from, to] = /(?:(?:с|после) (\d+):\d\d)?(?:.*(?:до|к) (\d+):\d\d)?/.exec(schedule) ?? []
  return [Number(from ?? 0), Number(to ?? (schedule.includes('первой половине') ? 13 : 24))]
}

/** The client keeps to the day and the hours of the order. */
export function hasTime({schedule}: Order, proposal: string) {
  if (!schedule) return true
  const at = new Date((schedule.day ?? 0) * 1000)
  const [day = ''] = scheduleText(schedule, Date.now() / 1000)?.split(',') ?? []
  const isOtherDay =
    !!schedule.day &&
    DAY.test(proposal) &&
    ![day, WEEKDAYS[at.getDay()], at.toLocaleDateString('ru', {day: 'numeric', month: 'long'})].some(name =>
      new RegExp(`(?<!\\p{L})${name}`, 'iu').test(proposal),
    )
  const [, digits, part] =
    /(?<!\p{L})(?:в|к|после) (\d{1,2})(?::\d\d)?(?: (дня|вечера))?/iu.exec(proposal) ?? []
  const hour = Number(digits) + (part && Number(digits) < 12 ? 12 : 0)
  const [from, to] = hoursOf(schedule.text)
  return !isOtherDay && !(hour < from || hour > to)
}
