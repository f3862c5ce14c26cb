/*
 * Words the lengths, sums and picture addresses that subscription offers share.
 */
import {plural} from '@vandro/utils/plural'
import {DAY} from '../../dates'

/** What premium access gives, wherever it is offered. */
export const PREMIUM_BENEFIT = 'Получайте заказы раньше других'

export const days = (count: number) => `${count} ${plural(count, 'день', 'дня', 'дней')}`

/**
 * Rounds up, so 6.2 days left read as 7 and the last few hours as one day.
 */
export const daysUntil = (time: number) => days(Math.ceil((time - Date.now()) / DAY))

export const roubles = (sum: number) => `${sum.toLocaleString('ru-RU')} ₽`

export const offerPicture = (site: string, shape: 'badge' | 'banner', icon: string) =>
  `${site}/offers/${shape}/${icon}.png`
