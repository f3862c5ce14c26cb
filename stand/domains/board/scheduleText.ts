/*
 * Puts a schedule into words, with today and tomorrow named instead of dated.
 */
import {DAY_IN_SECONDS, dayAndMonth} from '../../dates'
import type {Schedule} from './order'

/** "завтра, после 18:00", "14 марта, к 9:00" or a habit without a day. */
export function scheduleText(schedule: Schedule | undefined, now: number): string | undefined {
  if (!schedule?.day) return schedule?.text
  const date = dateText(schedule.day)
  // Compares calendar days as formatted text, not spans of 24 hours: late in the evening, two
  // hours ahead can already be "завтра".
  const day = date === dateText(now) ? 'сегодня' : date === dateText(now + DAY_IN_SECONDS) ? 'завтра' : date
  return `${day}, ${schedule.text}`
}

const dateText = (unixTime: number) => dayAndMonth.format(unixTime * 1000)
