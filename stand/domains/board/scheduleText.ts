import type {Schedule} from './order'

const DAY = 24 * 60 * 60
const dayAndMonth = new Intl.DateTimeFormat('ru-RU', {day: 'numeric', month: 'long'})

/** "завтра, после 18:00", "14 марта, к 9:00" or a habit without a day. */
export function scheduleText(schedule: Schedule | undefined, now: number): string | undefined {
  if (!schedule?.day) return schedule?.text
  const date = dateText(schedule.day)
  const day = date === dateText(now) ? 'сегодня' : date === dateText(now + DAY) ? 'завтра' : date
  return `${day}, ${schedule.text}`
}

const dateText = (unixTime: number) => dayAndMonth.format(unixTime * 1000)
