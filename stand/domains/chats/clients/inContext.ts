/*
 * Rewrites one sentence so that it can be read without the rest of the talk. Figures and the
 * order's day come first, then relative hours are replaced by the agreed one, and last a lone
 * number or hour is completed. The talk itself stays unchanged.
 */
import {inFigures} from './figures'
import {onDayOf} from './meetingTime'
import type {Talk} from './talk'

export const ASKS_FOR_HOUR = 'Во сколько?'

const SAME_HOUR = /(?:в )?(?:то|это) же время|время то же|как обычно/giu
const BARE_HOUR = /^(?=\d{1,2}\D*$)/
const LAST_HOUR = /(?<!\p{L})в \d{1,2}(?=[.!?]*$)/iu
const LATER = /на (полчаса|час|[2-4] часа) (позже|раньше|попозже|пораньше)/giu

/** "An hour later" than what was agreed on. */
function shift(hour: string | undefined, [words, by = '', way = '']: string[]) {
  const [, hours, minutes] = /(\d+):(\d+)/.exec(hour ?? '') ?? []
  if (!hours) return words ?? ''
  // "На час" has no digit, so NaN falls back to 1: "в 18:00" and "на час позже" give "в 19:00".
  const byMinutes = by === 'полчаса' ? 30 : 60 * (Number.parseInt(by, 10) || 1)
  const sum = Number(hours) * 60 + Number(minutes) + (/позже/.test(way) ? byMinutes : -byMinutes)
  return `в ${Math.floor(sum / 60)}:${String(sum % 60).padStart(2, '0')}`
}

/** What a sentence about time means after all that was said: "18", "an hour later", "at the same time". */
export function inContext(sentence: string, {order, agreed, said}: Talk) {
  const known = onDayOf(order, inFigures(sentence))
    .replace(LATER, (...match) => shift(agreed.hour, match))
    .replace(SAME_HOUR, words => agreed.hour ?? agreed.earlierHour ?? words)
  const named = said.at(-1)?.includes(ASKS_FOR_HOUR) ? known.replace(BARE_HOUR, 'в ') : known
  // After "в 19:00", a closing "в 8" becomes "в 8 вечера", which readHour would otherwise take for
  // 8:00.
  const isInEvening = /вечером|(?:1[7-9]|2\d):/.test(agreed.hour ?? '') && !/утр/i.test(named)
  return isInEvening ? named.replace(LAST_HOUR, '$& вечера') : named
}
