import {plural} from '@vandro/utils/plural'

export const DAY = 24 * 60 * 60 * 1000

const dayAndMonth = new Intl.DateTimeFormat('ru-RU', {day: 'numeric', month: 'long'})

/** "26 декабря" */
export const dayOf = (time: number) => dayAndMonth.format(time)

export const days = (count: number) => `${count} ${plural(count, 'день', 'дня', 'дней')}`

export const daysUntil = (time: number) => days(Math.ceil((time - Date.now()) / DAY))

export const roubles = (sum: number) => `${sum.toLocaleString('ru-RU')} ₽`

export const offerPicture = (site: string, shape: 'badge' | 'banner', icon: string) =>
  `${site}/offers/${shape}/${icon}.png`
