/*
 * Turns a specialist's figures into the statistics on answers to clients' offers. The share of
 * answers gets a verdict by verdictOn, while the average time and the monthly counts are passed on
 * as they are.
 */
import type {KeProfileStatsResponses} from '@vandro/network/schema.generated'
import type {Figures} from './figures'

/**
 * Has neither value nor state, unlike a verdict, so a reader of responseRate must allow for both
 * shapes.
 */
const NO_OFFERS = {description: 'Предложений пока не было. Посчитаем долю ответов, когда придёт первое.'}

/**
 * The checks run from the highest limit down, and each limit belongs to the better verdict: 80 is
 * good, 64.6 is medium, 22.2 is bad.
 */
function verdictOn(rate: number) {
  if (rate >= 80)
    return {
      state: 'GOOD',
      title: 'Отличный результат',
      description: 'Вы отвечаете почти всем, и клиенты видят вашу анкету чаще.',
    }
  if (rate >= 50)
    return {
      state: 'MEDIUM',
      title: 'Можно лучше',
      description: 'Отвечайте на каждое предложение, даже если заказ не подходит: отказ — тоже ответ.',
    }
  return {
    state: 'BAD',
    title: 'Клиенты остаются без ответа',
    description: 'Из-за этого мы реже показываем вашу анкету.',
  }
}

/**
 * Null answers replace the rate with NO_OFFERS and make averageTime null. The offers are sent in
 * any case, zeros included.
 */
export const responses = ({answers, offers}: Figures): KeProfileStatsResponses => ({
  responses: {
    title: 'Ответы на предложения',
    description: 'Клиенты сами пишут тем, чья анкета им понравилась. Считаем за последние полгода.',
    responseRate: answers ? {value: answers.rate, ...verdictOn(answers.rate)} : NO_OFFERS,
    averageTime: answers && {
      value: answers.minutes,
      title: 'минут до первого ответа в чате',
      description: 'Это среднее время. Ночные часы не учитываем.',
    },
  },
  offersCount: {
    value: offers,
    title: 'Количество предложений',
    description: 'Сколько раз клиенты предлагали вам заказ.',
  },
})
