/*
 * Builds three sample order snippets with fakeSnippet, passing each the fields it should show.
 * Small helpers shape the repeated parts, and the station constants are shared between orders. The
 * list is a function because its times are counted back from now, so each call gives fresh ones.
 */
import {CDN_ORIGIN} from '@vandro/utils/cdn'
import type {KeSearchSnippet} from '~/entities/ke-orders-entity'
import {fakeSnippet} from '~/entities/ke-orders-entity/testing/fakeSnippet'

/**
 * The result is Unix time in seconds, not milliseconds: minutesAgo(4) is 240 less than now.
 */
const minutesAgo = (minutes: number) => Math.round(Date.now() / 1000) - minutes * 60

/**
 * Sizes default to landscape; portrait samples pass 1200 and 1600. The host and the path are
 * returned apart, so whoever draws the photo has to join them.
 */
function photo(name: string, width = 1600, height = 1200) {
  // The URL constructor throws on an empty string, so an empty CDN_ORIGIN falls back to the
  // current page's address.
  const {host} = new URL(CDN_ORIGIN || globalThis.location.href)
  return {host, original: `/photos/${name}`, width, height}
}

/**
 * The image key doubles as the id, so keys within one call must differ. The label is repeated on
 * each badge: the first order gets five badges with one text.
 */
const badges = (label: string, ...imageKeys: string[]) =>
  imageKeys.map(imageKey => ({id: imageKey, imageKey, label}))

const SOKOL = {code: '1', name: 'Сокол', color: ['#4FB04F']}
const KIEVSKAYA = {code: '2', name: 'Киевская', color: ['#0072BA', '#1EBCEF', '#915133']}

/** Between them they show everything that an order's card can. */
export const sampleOrders = (): KeSearchSnippet[] => [
  fakeSnippet('1', {
    title: 'замена смесителя на кухне',
    description: 'Старый смеситель течёт, новый уже купили. Нужно снять, поставить и проверить подводку.',
    lastUpdateDate: minutesAgo(4),
    isFresh: true,
    price: {prefix: 'до', value: '2 500', suffix: '₽'},
    images: [photo('plumbing-1'), photo('plumbing-3', 1200, 1600), ...[1, 2, 4].map(n => photo(`room-${n}`))],
    geo: {orderLocation: {geoplaces: [SOKOL], address: 'Песчаная улица', suffix: '600 м'}},
    schedule: 'сегодня, после 18:00',
    badges: badges('Срочный заказ', 'FIRE', 'BOLT', 'PHONE', 'GREEN_PAYMENT', 'NEW_KIND'),
  }),
  fakeSnippet('2', {
    title: 'Репетитор по математике: подготовка к экзамену в девятом классе',
    description: 'Занимаемся два раза в неделю. Нужно подтянуть геометрию и научиться решать вторую часть.',
    lastUpdateDate: minutesAgo(130),
    isReposted: true,
    headerIcon: 'PREMIUM',
    price: {value: '1 500', suffix: '₽ за урок'},
    secondPrice: {value: '12 000', suffix: '₽ в месяц'},
    geo: {remote: {prefix: 'Дистанционно'}, clientMayCome: {geoplaces: [KIEVSKAYA, SOKOL, {name: 'Химки'}]}},
    status: {text: 'клиент ждёт ответа', color: '#FFB800', theme: 'WARNING'},
  }),
  fakeSnippet('3', {
    title: 'Собрать шкаф',
    description: 'Двухдверный, с зеркалом.',
    noticeLabel: 'Клиент выбрал вас',
    isViewed: true,
    headerIcon: 'SUBSCRIPTION',
    images: [photo('furniture-3', 1200, 1600)],
    status: {text: 'вы откликнулись', color: '#2EB518'},
    badges: badges('Отклик со скидкой', 'PERCENT'),
  }),
]
